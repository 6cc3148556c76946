using System.Text.Json;
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>A deal of this game.</summary>
public sealed partial class Deal : KTRDealBase
{
    const int MostExtraShuffles = 5;
    const int SuitCount = 4;

    public Deal(Type type = Type.Invalid, int layout = (int)GildrunPlayfield.Layouts.Gildrun, DateTime date = default) : base(type, date) =>
        layoutId = layout;

    /// <summary>One of the expeditions' levels.</summary>
    public bool isExpeditionDeal { get; private set; }

    public override DealKind kind => isExpeditionDeal ? DealKind.Expedition : base.kind;

    public static Deal CreateRandomDeal(int layout, int seed) => CreateShuffledDeal(Type.Random, layout, seed);

    /// <summary>A level of one of the events.</summary>
    public static Deal CreateEventDeal(Type type, int seed) => CreateShuffledDeal(type, (int)GildrunPlayfield.Layouts.Gildrun, seed);

    public static Deal CreateExpeditionDeal(int layout, int seed)
    {
        var deal = CreateRandomDeal(layout, seed);
        deal.ConvertToExpeditionDeal();
        return deal;
    }

    public static Deal CreateExpeditionDeal(int layout, string encodedDealOrder)
    {
        var deal = new Deal(Type.Random, layout) { isExpeditionDeal = true, randomSeed = -1 };
        deal.LoadEncodedDealOrder(encodedDealOrder);
        return deal;
    }

    /// <summary>From a server, with the results of all who have played it.</summary>
    public static Deal CreateWinningDeal(KTRWinDealParserResult parsed, Type type, DateTime date = default)
    {
        var deal = new Deal(type, parsed.layout, date);
        deal.LoadParsedWinDeal(parsed);
        return deal;
    }

    public void ConvertToExpeditionDeal() => isExpeditionDeal = true;

    public override KTRDeck GetDeck() => GameManager.instance.playfield.deck;

    public override void Shuffle(int seed) =>
        Shuffle(cardOrderList, seed, GameManager.instance.playfield.GetNumPlayfieldCardsForLayout(layoutId));

    /// <summary>Null when none is known, or when it is damaged.</summary>
    public override List<KTRMoveData>? GetSolutionMoves()
    {
        if (solution.Length == 0) return null;

        try
        {
            return KTRMoveData.FromMiniMoveData(RecordText.Read<List<KTRMiniMoveData>>(solution));
        }
        catch (JsonException exception)
        {
            KTRLogger.LogException(exception);
            return null;
        }
    }

    public override string GetAnalyticsNameForLayout() => ((GildrunPlayfield.Layouts)layoutId).ToString();

    /// <summary>Shuffles on, a few times at most, while all four cards of one rank lie in the layout: they block one another too often.</summary>
    internal static void Shuffle(List<CardRankSuit> order, int seed, int cardsInLayout)
    {
        order.Shuffle(seed);
        for (var i = 1; i <= MostExtraShuffles && IsFourOfAnyRankOnBoardArea(order, cardsInLayout); i++) order.Shuffle(seed + i);
    }

    static bool IsFourOfAnyRankOnBoardArea(List<CardRankSuit> order, int cardsInLayout) =>
        order.Take(cardsInLayout).CountBy(static card => card.rank).Any(static count => count.Value == SuitCount);

    static Deal CreateShuffledDeal(Type type, int layout, int seed)
    {
        var deal = new Deal(type, layout);
        deal.CreateRandomShuffle(seed);
        return deal;
    }
}
