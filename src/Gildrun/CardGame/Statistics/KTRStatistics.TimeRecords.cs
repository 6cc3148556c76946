/*
 * Overrides nothing but the text of four kinds of records, so that updating, saving and merging
 * stay with their base classes.
 */
using Gildrun.Services;

namespace Gildrun.CardGame;

// Seconds, which the player reads as minutes and seconds.
public abstract partial class KTRStatistics
{
    public sealed class CumulativeTimeRecord(string key) : CumulativeRecord(key)
    {
        public override string ValueString() => KTRLocalization.ToTimeString(value);
    }

    public sealed class MaximumTimeRecord(string key) : MaximumRecord(key)
    {
        public override string ValueString() => KTRLocalization.ToTimeString(value);
    }

    public sealed class MinimumTimeRecord(string key) : MinimumRecord(key)
    {
        /// <summary>
        /// Before anything is recorded, value gives 0 and not the int.MaxValue kept inside, so this
        /// is the text for 0 seconds.
        /// </summary>
        public override string ValueString() => KTRLocalization.ToTimeString(value);
    }

    public sealed class AverageTimeRecord(string key) : AverageRecord(key)
    {
        public override string ValueString() => KTRLocalization.ToTimeString(intValue);
    }
}
