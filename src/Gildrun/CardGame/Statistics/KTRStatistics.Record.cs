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

        public abstract void SaveMyData(KTRIStorageWriter writer);
        public abstract void LoadMyData(KTRIStorageReader reader);
    }
}
