/*
 * Keeps an average as a sum and a count, so that single values and the gains of another save can
 * be added without rounding. Update and MergeNewDataFromCloud both go through Add, which keeps
 * hasValidData in step with the count.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.CardGame;

public abstract partial class KTRStatistics
{
    /// <summary>The average of all values.</summary>
    public class AverageRecord(string key) : Record(key)
    {
        public long sum { get; private set; }
        public int count { get; private set; }

        /// <summary>0 as long as there is none.</summary>
        public float value => hasValidData ? (float)sum / count : 0;

        /// <summary>
        /// A half goes to the even number: 2.5 gives 2, 3.5 gives 4.
        /// </summary>
        public int intValue => (int)MathF.Round(value);

        public override bool Update(int value)
        {
            Add(value, 1);
            return true;
        }

        public override void Reset()
        {
            (sum, count) = (0, 0);
            hasValidData = false;
        }

        public override string ValueString() => value.ToString("N0", KTRLocalization.currentCulture);

        public override void SaveMyData(KTRIStorageWriter writer)
        {
            // Where the keys are absent, Read gives 0 and 0, which loads as an empty record.
            if (!hasValidData) return;

            writer.SetLong(storageKey + "Sum", sum);
            writer.SetInt(storageKey + "Count", count);
        }

        public override void LoadMyData(KTRIStorageReader reader)
        {
            (sum, count) = Read(reader);
            hasValidData = count > 0;
        }

        public override void MergeNewDataFromCloud(KTRIStorageReader newData, KTRIStorageReader prevData)
        {
            var (newSum, newCount) = Read(newData);
            var (prevSum, prevCount) = Read(prevData);
            // Only the gain since prevData is added: from 400 in 8 to 560 in 11 adds 160 and 3.
            // Empty new data is skipped, or the earlier values would be subtracted.
            if (newCount > 0) Add(newSum - prevSum, newCount - prevCount);
        }

        void Add(long addedSum, int addedCount)
        {
            sum += addedSum;
            count += addedCount;
            hasValidData = count > 0;
        }

        (long Sum, int Count) Read(KTRIStorageReader reader) => (reader.GetLong(storageKey + "Sum", 0), reader.GetInt(storageKey + "Count", 0));
    }
}
