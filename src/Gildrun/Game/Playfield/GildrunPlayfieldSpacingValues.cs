using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Game;

/// <summary>The measures of the table. "ch" and "cw" are the height and the width of a card.</summary>
public sealed class GildrunPlayfieldSpacingValues : DataAsset
{
    /// <summary>Shares of the space between the bars that the game takes.</summary>
    public PlayfieldSpacingValue[] gildrunVerticalSize = Both(0.94f, 0.97f);
    public PlayfieldSpacingValue[] gildrunHorizontalSize = Both(0.96f, 0.98f);

    /// <summary>Share of that width for which the cards of the layout are made to fit.</summary>
    public PlayfieldSpacingValue[] tableauWidthRatio = Both(0.95f, 0.66f);

    /// <summary>From row to row, in ch. High windows have room to show more of each card.</summary>
    public PlayfieldSpacingValue[] tableauYGapHeightRatio =
        [new(new(orientation: LayoutOrientations.Portrait, aspectRatio: LayoutAspectRatios.SixteenNine), 0.56f, 0.56f), .. Both(0.46f, 0.42f)];

    /// <summary>Between columns, as a share of the whole height.</summary>
    public PlayfieldSpacingValue[] tableauXGapWidthRatio = Both(0.045f, 0.08f);

    /// <summary>From the lowest row to the piles, and from there to the draw button, in ch.</summary>
    public PlayfieldSpacingValue[] stockMinVerticalOffset = Both(1.12f, 0.5f);
    public PlayfieldSpacingValue[] wasteToStockButtonMinVerticalOffset = Both(0.85f, 0.62f);

    /// <summary>From each pile to the middle between them, in cw.</summary>
    public PlayfieldSpacingValue[] pileHorizontalSpacing = Both(0.62f, 0.58f);

    /// <summary>The arrow between the piles, in ch.</summary>
    public PlayfieldSpacingValue[] cardToWasteStackArrowRatio = Both(0.12f, 0.09f);

    /// <summary>Share of the width that stays free beside the layout in wide windows, so that it does not hang at their edge.</summary>
    public PlayfieldSpacingValue[] playfieldToEdgeHorizontalSpacing = [new(new(orientation: LayoutOrientations.Landscape), 0.02f, 0.09f)];

    /// <summary>Beside the layout, the share of the height from the top to the middle of the piles and their button.</summary>
    public float pilesHeightRatio = 0.55f;

    /// <summary>How far each card of the stock looks out from under the next one, in cw.</summary>
    public float stockSpread = 0.03f;

    /// <summary>What a winning animation leaves free above for the words of praise, and along the other edges, in units of the canvas.</summary>
    public float winningAnimationTopInset = 500;
    public float winningAnimationEdge = 60;

    static PlayfieldSpacingValue[] Both(float portrait, float landscape) =>
        [new(new(orientation: LayoutOrientations.Portrait), portrait, portrait), new(new(orientation: LayoutOrientations.Landscape), landscape, landscape)];
}
