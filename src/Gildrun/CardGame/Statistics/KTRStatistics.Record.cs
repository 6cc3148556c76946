using Gildrun.Core;

namespace Gildrun.CardGame;

public abstract partial class KTRStatistics
{
    /// <summary>One statistic under its name.</summary>
    public abstract class Record(string key) : KTRISaveable
    {
        public string key { get; } = key;

        /// <summary>Anything was recorded yet.</summary>
        public bool hasValidData { get; protected set; }

        protected string storageKey => "KTRStat." + key;

        /// <summary>True unless the value fell short of a better one.</summary>
        public abstract bool Update(int value);

        public abstract void Reset();

        /// <summary>For the player to read.</summary>
        public abstract string ValueString();

        public abstract void SaveMyData(KTRIStorageWriter writer);
        public abstract void LoadMyData(KTRIStorageReader reader);

        /// <summary>Adds what the player did on other devices since the last merge.</summary>
        public abstract void MergeNewDataFromCloud(KTRIStorageReader newData, KTRIStorageReader prevData);
    }
}
