using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A deal that someone asks for: its kind and, where that is not enough, its number, seed or date.</summary>
public readonly record struct KTRDealDescription(KTRDealBase.Type dealType, string dealInfo = "")
{
    /// <summary>One deal for all that ask; those that take any deal have no say.</summary>
    public static KTRDealDescription GetCombinedDealDescription(IReadOnlyList<KTRDealDescription> dealDescriptions)
    {
        var wanted = dealDescriptions.Count == 1 ? dealDescriptions
            : [.. dealDescriptions.Where(static deal => deal.dealType is not (KTRDealBase.Type.Invalid or KTRDealBase.Type.Random))];
        if (wanted.Count == 0) return new(KTRDealBase.Type.Invalid);
        if (wanted.All(deal => deal.dealType == wanted[0].dealType))
            return wanted.Where(static deal => deal.dealInfo.Length > 0).DefaultIfEmpty(wanted[0]).First();

        KTRLogger.LogError("The stats for this goal have conflicting deal requirements. " +
            "Make sure its configured properly. - Dealing based on first description.");
        return wanted[0];
    }
}
