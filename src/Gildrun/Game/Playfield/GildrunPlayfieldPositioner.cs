/*
 * Turns the window into positions for the layout, the stock, the waste piles and the draw button.
 * LayoutCardStacks leads: it takes the free space from GetPlayfieldRect, picks the card size with
 * UpdateCardSize, then places the layout and after it the piles. High windows put the piles below
 * the layout; wide ones put them beside it, on the side set by handedness. The card size must be
 * settled first, because the later steps measure in cardRect.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Ui;
using static Gildrun.Game.PlayfieldSpacingValue;

namespace Gildrun.Game;

/// <summary>Fits the layout, the piles and the buttons between them into the window.</summary>
public sealed class GildrunPlayfieldPositioner(GildrunPlayfield playfield, GildrunPlayfieldSpacingValues spacing) : KTRPlayfieldPositioner(playfield)
{
    public const float BACKGROUND_Z = 300;
    public const float BACKGROUND_ELEMENT_Z = 299;

    /// <summary>
    /// Smaller values lie nearer the player: the background has 300, and each place takes one less
    /// than the one before, so 28 places reach from 100 down to 73, still behind the piles.
    /// </summary>
    const float TABLEAU_CARDS_Z_START = 100;
    const float STOCK_CARDS_Z_START = 20;
    const float WASTE_CARDS_A_Z_START = 11;
    const float WASTE_CARDS_B_Z_START = 10;
    /// <summary>
    /// Counted from the waste stack, not from the table: 11 + 288 puts that of the first pile at
    /// 299, just before the background at 300.
    /// </summary>
    const float WasteBackgroundDepth = 288;
    public const float RunsLabelDepth = WasteBackgroundDepth - 1;

    /// <summary>The middle between the two piles, and that of the button below them.</summary>
    readonly record struct Piles(float CenterX, float WasteY, float DrawY);

    /// <summary>The middle of the button that draws a card.</summary>
    public Vector2 drawButtonPosition { get; private set; }

    /// <summary>From the outer edge of one pile to that of the other.</summary>
    public float pilesWidth { get; private set; }

    public override Rect GetPlayfieldRect()
    {
        var covered = KTRUIManager.safeAreaInsets;
        var left = ConvertCanvasSpaceScalarToPlayfieldSpace(covered.Left);
        var right = ConvertCanvasSpaceScalarToPlayfieldSpace(covered.Right);
        var below = ConvertCanvasSpaceScalarToPlayfieldSpace(covered.Bottom + Hud.GetBottomBarHeight());
        var above = ConvertCanvasSpaceScalarToPlayfieldSpace(covered.Top + Hud.inGameHeader.GetHeight() + Hud.hintBanner.GetHeight());
        return new(cameraRect.X + left, cameraRect.Y + below, cameraRect.Width - left - right, cameraRect.Height - below - above);
    }

    /// <summary>Where the cards celebrate a win. The bars have left then, but words of praise stand above.</summary>
    public Rect GetWinningRect()
    {
        var covered = KTRUIManager.safeAreaInsets;
        var edge = spacing.winningAnimationEdge;
        return Rect.FromEdges(
            cameraRect.Left + ConvertCanvasSpaceScalarToPlayfieldSpace(covered.Left + edge),
            cameraRect.Bottom + ConvertCanvasSpaceScalarToPlayfieldSpace(covered.Bottom + edge),
            cameraRect.Right - ConvertCanvasSpaceScalarToPlayfieldSpace(covered.Right + edge),
            cameraRect.Top - ConvertCanvasSpaceScalarToPlayfieldSpace(covered.Top + spacing.winningAnimationTopInset));
    }

    public override void LayoutCardStacks()
    {
        // Without places the maxima taken further on would have no elements and throw.
        if (playfield.tableaus.Length == 0) return;

        CalcCameraRect();
        var free = KeepTogether(GetPlayfieldRect());
        var drawHalf = ConvertCanvasSpaceScalarToPlayfieldSpace(Hud.drawButton.GetHeight()) / 2;
        var width = free.Width * GetValueForBestMatch(spacing.gildrunHorizontalSize);
        var edge = IsPortrait() ? 0 : width * GetValueForBestMatch(spacing.playfieldToEdgeHorizontalSpacing);
        var (columns, rows) = CountColumnsAndRows();
        UpdateCardSize(columns, rows, new(
            (width - edge) * GetValueForBestMatch(spacing.tableauWidthRatio),
            free.Height * GetValueForBestMatch(spacing.gildrunVerticalSize) - (IsPortrait() ? drawHalf : 0)));

        var height = TotalHeight(drawHalf);
        // The gap comes from the height, shared by one more than the columns: height 800, share
        // 0.045 and 7 columns give 36 / 8 = 4.5 on top of the card width.
        var step = cardRect.Width + MathF.Max(0, height * GetValueForBestMatch(spacing.tableauXGapWidthRatio) / (columns + 1));
        // High windows centre the columns on x = 0. In wide ones a right-handed player has the
        // layout at the left and the piles on the right, a left-handed one the reverse.
        var left = IsPortrait() ? -step * columns / 2 : IsRightHanded ? free.Left + edge : free.Right - edge - step * columns;
        var lowest = PlaceTableaus(left, free.Center.Y + height / 2, step);
        PlacePiles(IsPortrait() ? PilesBelow(lowest) : PilesBeside(free, columns, edge, drawHalf));
        playfield.onLaidOut.Trigger();
    }

    // In very wide windows the layout and the piles would drift apart.
    Rect KeepTogether(Rect free)
    {
        var width = MathF.Min(free.Width, cameraRect.Height * KTRUIManager.SIXTEEN_NINE_ASPECT_RATIO);
        return new(free.Center.X - width / 2, free.Y, width, free.Height);
    }

    static UIManager Hud => UIManager.instance;
    static bool IsRightHanded => KTRGameManagerBase.instance.baseSettings.handedness.value == KTRHandedness.Right;

    (int Columns, int Rows) CountColumnsAndRows()
    {
        var places = playfield.tableaus.Select(static tableau => tableau.layoutCardData.position).ToArray();
        // Positions count from 0 and may be fractions: a largest X of 6 makes 7 columns, 6.5 makes
        // 8.
        return ((int)MathF.Ceiling(places.Max(static place => place.X)) + 1, (int)MathF.Ceiling(places.Max(static place => place.Y)) + 1);
    }

    /// <summary>The largest cards with which all columns and rows fit.</summary>
    void UpdateCardSize(int columns, int rows, Vector2 size)
    {
        // Rows overlap, so only one counts in full: 7 rows at 0.46 need 6 * 0.46 + 1 = 3.76 card
        // heights, and piles below them add 1.12 + 0.85.
        var heightInCards = (rows - 1) * GetValueForBestMatch(spacing.tableauYGapHeightRatio) + 1;
        if (IsPortrait()) heightInCards += PilesInCards;
        // The scale is a card's height, so the width per column is divided by the card's ratio of
        // width to height. The tighter direction decides.
        cardScale = GetPixelAlignedCoord(MathF.Min(size.X / columns / CARD_WIDTH_HEIGHT_RATIO, size.Y / heightInCards));
        playfield.UpdateNormalScale(cardScale);
    }

    float PilesInCards => GetValueForBestMatch(spacing.stockMinVerticalOffset) + GetValueForBestMatch(spacing.wasteToStockButtonMinVerticalOffset);

    float TotalHeight(float drawHalf)
    {
        var height = cardRect.Height * (1 + playfield.layoutHeight * GetValueForBestMatch(spacing.tableauYGapHeightRatio));
        // The pile offsets start at the middle of the lowest card, whose lower half is already
        // counted, hence the 0.5 less. Half the button reaches below its own middle.
        return IsPortrait() ? height + cardRect.Height * (PilesInCards - 0.5f) + drawHalf : height;
    }

    /// <summary>Returns the height of the lowest card.</summary>
    float PlaceTableaus(float left, float top, float step)
    {
        var lowest = float.MaxValue;
        var gap = step - cardRect.Width;
        var rowStep = cardRect.Height * GetValueForBestMatch(spacing.tableauYGapHeightRatio);
        for (var i = 0; i < playfield.tableaus.Length; i++)
        {
            var place = playfield.tableaus[i].layoutCardData.position;
            var y = top - rowStep * place.Y - cardRect.Height / 2;
            playfield.tableaus[i].Transform.Position =
                GetPixelAlignedVector(left + step * place.X + (gap + cardRect.Width) / 2, y, TABLEAU_CARDS_Z_START - i);
            lowest = MathF.Min(lowest, y);
        }
        return lowest;
    }

    Piles PilesBelow(float lowest)
    {
        var wasteY = lowest - cardRect.Height * GetValueForBestMatch(spacing.stockMinVerticalOffset);
        return new(0, wasteY, wasteY - cardRect.Height * GetValueForBestMatch(spacing.wasteToStockButtonMinVerticalOffset));
    }

    // In the middle of what the layout leaves free, on the side of the player's hand.
    Piles PilesBeside(Rect free, int columns, float edge, float drawHalf)
    {
        // Estimates the width of the layout by treating the gap ratio as a share of each column.
        // With free space from 0 to 1600 and 800 taken, the piles centre on 800 + 400 = 1200.
        var taken = edge + columns * cardRect.Width / (1 - GetValueForBestMatch(spacing.tableauXGapWidthRatio));
        var toSide = taken / 2;
        // With height 1000, cards 200 high and drawHalf 40, the button's middle lies 550 + (200 *
        // 1.62 + 40) / 2 = 732 below the top, and that of the piles 732 - 40 - 124 = 568.
        var drawY = free.Top - spacing.pilesHeightRatio * free.Height - (cardRect.Height * (PilesInCards + 0.5f) + drawHalf) / 2;
        var wasteY = drawY + drawHalf + cardRect.Height * GetValueForBestMatch(spacing.wasteToStockButtonMinVerticalOffset);
        return new(free.Center.X + (IsRightHanded ? toSide : -toSide), wasteY, drawY);
    }

    void PlacePiles(Piles piles)
    {
        drawButtonPosition = new(piles.CenterX, piles.DrawY);
        var toSide = GetValueForBestMatch(spacing.pileHorizontalSpacing) * cardRect.Width;
        pilesWidth = 2 * toSide + cardRect.Width;
        // The stock and the first waste pile share one spot; depth 11 against 20 puts the drawn
        // cards in front.
        Place(playfield.stock, -toSide, STOCK_CARDS_Z_START);
        Place(playfield.wasteStacks[0], -toSide, WASTE_CARDS_A_Z_START);
        Place(playfield.wasteStacks[1], toSide, WASTE_CARDS_B_Z_START);
        playfield.stock.cardXOffset = GetPixelAlignedCoord(spacing.stockSpread * cardRect.Width);
        foreach (var waste in playfield.wasteStacks) waste.background.Transform.LocalPosition = new(0, 0, WasteBackgroundDepth);
        playfield.wasteStacksArrow.LocalPosition = new(piles.CenterX, piles.WasteY, BACKGROUND_ELEMENT_Z);
        playfield.wasteStacksArrow.LocalScale = new Vector3(GetValueForBestMatch(spacing.cardToWasteStackArrowRatio) * cardScale) with { Z = 1 };

        void Place(KTRCardStack pile, float x, float depth)
        {
            pile.Transform.Position = GetPixelAlignedVector(piles.CenterX + x, piles.WasteY, depth);
            pile.Transform.LocalScale = new(cardRect.Height, cardRect.Height, 1);
        }
    }
}
