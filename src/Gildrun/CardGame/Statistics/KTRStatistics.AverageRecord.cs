using Gildrun.Core;

namespace Gildrun.CardGame;

public abstract partial class KTRStatistics
{
    /// <summary>The average of all values.</summary>
    public sealed class AverageRecord(string key) : Record(key)
    {
        long sum;
        int count;

        /// <summary>0 as long as there is none.</summary>
        public float value => hasValidData ? (float)sum / count : 0;

        public override bool Update(int value)
        {
            sum += value;
            count++;
            return hasValidData = true;
        }

        public override void SaveMyData(KTRIStorageWriter writer)
        {
            if (!hasValidData) return;

            writer.SetLong(storageKey + "Sum", sum);
            writer.SetInt(storageKey + "Count", count);
        }

        public override void LoadMyData(KTRIStorageReader reader)
        {
            sum = reader.GetLong(storageKey + "Sum", 0);
            count = reader.GetInt(storageKey + "Count", 0);
            hasValidData = count > 0;
        }
    }
}
