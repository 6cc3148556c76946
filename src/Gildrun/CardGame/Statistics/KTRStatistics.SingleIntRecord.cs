using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.CardGame;

public abstract partial class KTRStatistics
{
    /// <summary>A statistic that is one number.</summary>
    public abstract class SingleIntRecord : Record
    {
        readonly int noValue;
        int _value;

        protected SingleIntRecord(string key, int noValue = 0) : base(key) => _value = this.noValue = noValue;

        /// <summary>0 as long as there is none.</summary>
        public int value => IsValue(_value) ? _value : 0;

        public override void Reset()
        {
            _value = noValue;
            hasValidData = false;
        }

        public override string ValueString() => value.ToDelimitedString();

        public override void SaveMyData(KTRIStorageWriter writer) => writer.SetInt(storageKey, _value);

        public override void LoadMyData(KTRIStorageReader reader)
        {
            if (!reader.HasKey(storageKey)) return;

            _value = reader.GetInt(storageKey, 0);
            hasValidData = IsValue(_value);
        }

        protected bool SetValue(int newValue)
        {
            _value = newValue;
            hasValidData = true;
            return true;
        }

        /// <summary>What another device has saved, if that is a value.</summary>
        protected int? ReadValue(KTRIStorageReader reader) =>
            reader.GetInt(storageKey, int.MinValue) is var saved && IsValue(saved) ? saved : null;

        // The worst best and the best worst of all stand for none.
        static bool IsValue(int number) => number is not (int.MinValue or int.MaxValue);
    }

    /// <summary>The last value. Each device has its own.</summary>
    public sealed class IntRecord(string key) : SingleIntRecord(key)
    {
        public override bool Update(int value) => SetValue(value);

        public override void MergeNewDataFromCloud(KTRIStorageReader newData, KTRIStorageReader prevData) { }
    }

    /// <summary>The sum of all values.</summary>
    public class CumulativeRecord(string key) : SingleIntRecord(key)
    {
        public override bool Update(int value) => SetValue(this.value + value);

        public override void MergeNewDataFromCloud(KTRIStorageReader newData, KTRIStorageReader prevData)
        {
            if (ReadValue(newData) is { } sum) Update(sum - (ReadValue(prevData) ?? 0));
        }
    }

    /// <summary>The best of all values.</summary>
    public abstract class MinMaxRecord(string key, int noValue) : SingleIntRecord(key, noValue)
    {
        public override void MergeNewDataFromCloud(KTRIStorageReader newData, KTRIStorageReader prevData)
        {
            if (ReadValue(newData) is { } best) Update(best);
        }
    }

    /// <summary>The highest value.</summary>
    public class MaximumRecord(string key) : MinMaxRecord(key, int.MinValue)
    {
        public override bool Update(int value) => (!hasValidData || value > this.value) && SetValue(value);
    }

    /// <summary>The lowest value.</summary>
    public class MinimumRecord(string key) : MinMaxRecord(key, int.MaxValue)
    {
        public override bool Update(int value) => (!hasValidData || value < this.value) && SetValue(value);
    }
}
