/*
 * Builds the stacks of a layout and works out how its places relate. CreateStacksBasedOnLayout
 * leads: it makes the stacks, numbers them, then calls GroupRows, ConnectCovers and FindCorners,
 * which read tableaus and the layout data in it and so need the stacks to exist first. The results
 * stay in shared fields and properties until the next layout replaces them.
 */
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Game;

public sealed partial class GildrunPlayfield
{
    int bottomLeftTableauIndex, bottomRightTableauIndex;

    /// <summary>The lowest row of the layout.</summary>
    public float layoutHeight { get; private set; }

    /// <summary>The places of the layout, as it lists them.</summary>
    public TableauCardStack[] tableaus { get; private set; } = [];

    /// <summary>The same by rows, the first one on top.</summary>
    public TableauCardStack[][] tableauRows { get; private set; } = [];

    public StockCardStack stock { get; private set; } = null!;
    public WasteCardStack[] wasteStacks { get; private set; } = [];
    public GildrunFoundationCardStack foundation { get; private set; } = null!;
    public GildrunExtraCardsStack extraCardsStack { get; private set; } = null!;
    public GildrunWildcardStack wildcardStack { get; private set; } = null!;

    public bool IsStackAWasteStack(KTRCardStack? stack) => stack is WasteCardStack;

    protected override void CreateStacksBasedOnLayout(KTRLayoutsReader.Layout layout)
    {
        DestroyAllStacks();
        tableaus = [.. layout.cards.Select((place, i) =>
            CreateStack<TableauCardStack>($"TableauStack{i}", tableausFolder, stack => stack.layoutCardData = place))];
        stock = CreateStack<StockCardStack>("StockStack", gameplayFolder, stack => stack.positioner = positioner);
        wasteStacks = [.. Enumerable.Range(0, 2).Select(i =>
            CreateStack<WasteCardStack>($"WasteStack_{i}", gameplayFolder, stack => stack.positioner = positioner))];
        runsLabel = AddRunsLabel(wasteStacks[0]);
        foundation = CreateStack<GildrunFoundationCardStack>("FoundationStack", gameplayFolder);
        extraCardsStack = CreateStack<GildrunExtraCardsStack>("ExtraCardsStack", gameplayFolder);
        wildcardStack = CreateStack<GildrunWildcardStack>("WildcardStack", gameplayFolder);

        // Saved games and moves refer to this order.
        allStacks = [.. tableaus, stock, .. wasteStacks, foundation, extraCardsStack, wildcardStack];
        // The index is the position in allStacks. Places come first, so each keeps its number from
        // the layout; with 28 places the stock gets 28, the waste piles 29 and 30, and the
        // foundation 31.
        for (var i = 0; i < allStacks.Length; i++) allStacks[i].stackIndex = i;
        GroupRows();
        ConnectCovers();
        FindCorners();
        ShowCardSpots();
    }

    static T CreateStack<T>(string name, SceneObject parent, Action<T>? prepare = null) where T : KTRCardStack, new() =>
        new SceneObject(name, parent).Add<T>(stack => prepare?.Invoke(stack));

    void GroupRows()
    {
        // The cast cuts off fractions, so heights 2 and 2.5 share a row. GroupBy keeps the order
        // of first appearance and does not sort, so row numbers follow the layout's list.
        tableauRows = [.. tableaus.GroupBy(static tableau => (int)tableau.layoutCardData.position.Y).Select(static row => row.ToArray())];
        for (var i = 0; i < tableauRows.Length; i++)
            foreach (var tableau in tableauRows[i]) tableau.rowIndex = i;
    }

    void ConnectCovers()
    {
        for (var i = 0; i < tableaus.Length; i++)
        {
            foreach (var covering in tableaus[i].layoutCardData.blockedByList)
            {
                // A number outside the list is logged and skipped, so a wrong entry costs one link
                // and not the whole layout.
                if (covering < 0 || covering >= tableaus.Length)
                {
                    KTRLogger.LogError($"Number of tableaus: {tableaus.Length}, trying to access: {i}, blocked: {covering}");
                    continue;
                }
                // Both directions are stored; IsCovered and the house rule read this first one.
                tableaus[i].stacksCoveringMe.Add(tableaus[covering]);
                tableaus[covering].stacksCoveredByMe.Add(tableaus[i]);
            }
        }
    }

    void FindCorners()
    {
        var places = tableaus.Select(static (tableau, i) => (Index: i, Place: tableau.layoutCardData.position)).ToArray();
        layoutHeight = places.Max(static place => place.Place.Y);
        // Y grows downwards in a layout. Among the leftmost places the lowest wins, because
        // negating Y makes the largest the smallest; on the right MaxBy finds the lowest without
        // that.
        bottomLeftTableauIndex = places.MinBy(static place => (place.Place.X, -place.Place.Y)).Index;
        bottomRightTableauIndex = places.MaxBy(static place => (place.Place.X, place.Place.Y)).Index;
    }
}
