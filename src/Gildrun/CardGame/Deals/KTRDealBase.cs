using System.Globalization;
using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A deal: its cards in their order, the layout on which they are dealt, and where it comes from.</summary>
public abstract partial class KTRDealBase : KTRISaveable
{
    /// <summary>What kind of deal it is. Saved games know the numbers.</summary>
    public enum Type
    {
        Invalid = 0, Random = 1, Winning = 2, Daily = 3, Tutorial = 4, Multi = 5, Numbered = 6, SpecialEvent = 7,
        WeeklyEvent = 8, HolidayEvent = 9, TravelEvent = 10, TravelSouvenirEvent = 11, OnlineGame = 101, TimedTourneyGame = 102,
    }

    /// <summary>Dealt with a tool of the developers.</summary>
    public bool isDebugDeal;
    public bool isDealReplay;

    /// <summary>Came from a server some time ago.</summary>
    public bool isFromCache;

    protected KTRDealBase(Type type = Type.Invalid, DateTime date = default)
    {
        this.type = type;
        this.date = date.CalendarDay();
    }

    public Type type { get; protected set; }

    /// <summary>The first one is dealt first.</summary>
    public List<CardRankSuit> cardOrderList { get; } = new(52);

    /// <summary>The number by which players and servers know the deal.</summary>
    public int gameId { get; set; }
    public int layoutId { get; set; }

    /// <summary>What the order was shuffled with. The same seed always gives the same deal.</summary>
    public int randomSeed { get; protected set; }

    /// <summary>The day of a daily deal.</summary>
    public DateTime date { get; private set; }

    /// <summary>From where the player started it.</summary>
    public string dealEntryPoint { get; private set; } = "";

    /// <summary>The moves with which a server knows that the deal can be won, as a list of <see cref="KTRMiniMoveData"/>.</summary>
    protected string solution { get; set; } = "";

    /// <summary>What it has in common with all deals of its kind.</summary>
    public virtual DealKind kind => DealKind.Of(type);

    /// <summary>The cards to which the order refers.</summary>
    public abstract KTRDeck GetDeck();

    public abstract string GetAnalyticsNameForLayout();

    /// <summary>Null when none is known.</summary>
    public abstract List<KTRMoveData>? GetSolutionMoves();
    public int GetNumSolutionMoves() => GetSolutionMoves()?.Count ?? 0;

    /// <summary>Orders come from saves and servers, too, and a table needs each card of the deck once.</summary>
    public bool IsValidDeal()
    {
        var deck = GetDeck().myCards;
        return type != Type.Invalid && cardOrderList.Count == deck.Count && deck.TrueForAll(card => cardOrderList.Contains(new(card)));
    }

    /// <summary>Null when a damaged order has no such card.</summary>
    public KTRCard? GetCard(int dealOrderIndex)
    {
        var (rank, suit) = cardOrderList.GetIndexOrDefault(dealOrderIndex);
        return GetDeck().GetCard(rank, suit);
    }

    public void CreateRandomShuffle() => CreateRandomShuffle(ListExtensions.TimeSeed);

    public void CreateRandomShuffle(int seed)
    {
        cardOrderList.Clear();
        cardOrderList.AddRange(GetDeck().myCards.Select(static card => new CardRankSuit(card)));
        randomSeed = seed;
        Shuffle(seed);
    }

    public virtual void Shuffle(int seed) => cardOrderList.Shuffle(seed);

    public void LoadEncodedDealOrder(string encodedDealOrder)
    {
        cardOrderList.Clear();
        var code = encodedDealOrder.Replace(" ", "");
        for (var i = 0; i + 1 < code.Length; i += 2) cardOrderList.Add(new(code[i], code[i + 1]));
    }

    public string GetEncodedDealOrder() => string.Concat(cardOrderList.Select(static card => card.ToEncodedString()));

    public void PrepareForNewDeal(bool isReplay) => isDealReplay = isReplay;
    public void ChangeDealType(Type newType) => type = newType;
    public void SetDealEntryPoint(string entryPoint) => dealEntryPoint = entryPoint;

    public bool CanViewShowMeHowToWin() => kind.HasServerData;
    public bool CanViewLeaderboard() => kind.HasServerData;

    /// <summary>What reports call its kind.</summary>
    public string GetShuffleTypeString() => kind.ReportName ?? type.ToString();

    public string GetDescription() => string.Format(CultureInfo.InvariantCulture, kind.Description, gameId, date);
}
