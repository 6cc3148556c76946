namespace Gildrun.CardGame;

/// <summary>A deal written by hand. Its cards stand apart, rank before suit: KS 1H TD.</summary>
public sealed class KTRDealScriptableObject : DataAsset
{
    const string FriendlySuits = "?SDCHT";

    public string dealOrder = "";
    public int layoutId;

    /// <summary>The same order in the code of deals.</summary>
    public string GetEncodedStringForDeal() => string.Concat(
        dealOrder.Split([' ', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(static card => $"{card[0]}{ConvertFriendlySuitIntoEncodedSuit(card[1])}"));

    static int ConvertFriendlySuitIntoEncodedSuit(char suit) => Math.Max(0, FriendlySuits.IndexOf(char.ToUpperInvariant(suit)));
}
