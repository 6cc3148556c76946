using Gildrun.Core;

namespace Gildrun.CardGame;

public abstract partial class KTRStatistics
{
    /// <summary>A statistic that is one number.</summary>
    public abstract class SingleIntRecord(string key, int noValue = 0) : Record(key)
    {
        int _value = noValue;

        /// <summary>0 as long as there is none.</summary>
        public int value => IsValue(_value) ? _value : 0;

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

        // The worst best and the best worst of all stand for none.
        static bool IsValue(int number) => number is not (int.MinValue or int.MaxValue);
    }

    /// <summary>The last value.</summary>
    public sealed class IntRecord(string key) : SingleIntRecord(key)
    {
        public override bool Update(int value) => SetValue(value);
    }

    /// <summary>The sum of all values.</summary>
    public sealed class CumulativeRecord(string key) : SingleIntRecord(key)
    {
        public override bool Update(int value) => SetValue(this.value + value);
    }

    /// <summary>The highest value.</summary>
    public sealed class MaximumRecord(string key) : SingleIntRecord(key, int.MinValue)
    {
        public override bool Update(int value) => (!hasValidData || value > this.value) && SetValue(value);
    }

    /// <summary>The lowest value.</summary>
    public sealed class MinimumRecord(string key) : SingleIntRecord(key, int.MaxValue)
    {
        public override bool Update(int value) => (!hasValidData || value < this.value) && SetValue(value);
    }
}
