using Gildrun.CardGame;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Game;

public sealed partial class GildrunPlayfield
{
    /// <summary>What marks the place of an empty waste pile.</summary>
    public enum StackBackgroundType { Empty = 0, Reshuffle = 1, X = 2 }

    const float MarkFadeTime = 0.25f;
    const float HighlightFadeTime = 0.2f;

    // Dark faces need more of it, or free cards would look like the others.
    static readonly Color brightFaceDim = new(0.86f, 0.83f, 0.78f), darkFaceDim = new(0.6f, 0.6f, 0.6f);

    /// <summary>The tint of cards on which others lie.</summary>
    public Color cardHighlightDimColor = brightFaceDim;

    readonly StackBackgroundType[] wasteBackgroundTypes = new StackBackgroundType[2];
    KTRCardStackBackgroundDefinition? currCardStackDefinition;
    bool arePileMarksShown = true;

    public override void RebuildDeckVisuals(CardArt art)
    {
        base.RebuildDeckVisuals(art);
        RebuildDeckVisuals(extraCardsDeck, art);
        var dim = GameManager.instance.gameLogic.playCustomizationOptions.IsResourceDefinitionForDarkMode(art.Face) ? darkFaceDim : brightFaceDim;
        if (dim == cardHighlightDimColor) return;

        cardHighlightDimColor = dim;
        if (GameManager.instance.gameLogic.gameState == KTRGameLogic.State.Normal) UpdateCardHighlighting();
    }

    public override void ChangeCardSpotBackground(KTRCardStackBackgroundDefinition spots)
    {
        currCardStackDefinition = spots;
        ShowCardSpots();
    }

    /// <summary>Says on the place of the first waste how often the stock may still begin anew.</summary>
    public TextRenderer runsLabel { get; private set; } = null!;

    public void ChangeWasteASpotBGGraphic(StackBackgroundType type) => ChangeCardSpot(0, type);
    public void ChangeWasteBSpotBGGraphic(StackBackgroundType type) => ChangeCardSpot(1, type);

    /// <summary>The marks on the places of the piles come and go with the buttons around the table.</summary>
    public void FadePileMarks(bool shouldShow)
    {
        arePileMarksShown = shouldShow;
        runsLabel.Enabled = shouldShow;
        Fade(wasteStacksArrow.Object.Get<MeshRenderer>()!.Mesh);
        foreach (var waste in wasteStacks) Fade(waste.background.Mesh);

        void Fade(Mesh? mark)
        {
            if (mark is null) return;

            var present = mark.Colors is [var color, ..] ? color : Color.White;
            new KTRVertexColorTweener(present, shouldShow ? Color.White : Color.Clear, mark, new(MarkFadeTime)).Start();
        }
    }

    /// <summary>Darkens the cards that can't be played yet, if the player wants that.</summary>
    public void UpdateCardHighlighting()
    {
        var isWanted = GameManager.instance.gameSettings.shouldHighlightUncoveredCards;
        foreach (var card in deck.myCards)
            FadeCard(card, isWanted && card.myStack is TableauCardStack tableau && tableau.IsCovered() ? cardHighlightDimColor : Color.White);
    }

    public void RemoveCardHighlighting()
    {
        foreach (var card in deck.myCards)
        {
            if (card.cardComponents is { Mesh: { } face }) KTRTweenManager.instance.RemoveTweenersForTarget(face);
            card.SetVertexColor(Color.White);
        }
    }

    static void FadeCard(KTRCard card, Color color)
    {
        if (card.cardComponents is not { Mesh: { } face }) return;

        KTRTweenManager.instance.RemoveTweenersForTarget(face);
        var present = card.GetLeftVertexColor();
        if (present != color) new KTRVertexColorTweener(present, color, face, new(HighlightFadeTime)).Start();
    }

    void ChangeCardSpot(int waste, StackBackgroundType type)
    {
        wasteBackgroundTypes[waste] = type;
        if (currCardStackDefinition is not { } spots || wasteStacks.Length == 0) return;

        var place = wasteStacks[waste].background;
        cardLoader.SetQuadImage(place, spots.GetResourceFileNames()[(int)type]);
        if (!arePileMarksShown && place.Mesh.OrNull() is { } mark) mark.Colors = [.. Enumerable.Repeat(Color.Clear, mark.Vertices.Length)];
    }

    // In the middle of the arrow that turns there. Its units are hundredths of a card's height.
    static TextRenderer AddRunsLabel(KTRCardStack waste)
    {
        var holder = new SceneObject("Runs label", waste.Object);
        holder.Transform.LocalPosition = new(0, -0.013f, GildrunPlayfieldPositioner.RunsLabelDepth);
        holder.Transform.LocalScale = new(0.01f, 0.01f, 1);
        return holder.Add<TextRenderer>(text => (text.Style, text.Area, text.Color) = (Style.ValueText with { Size = 16, Align = TextAlign.Center }, new(20), Color.White.WithAlpha(0.75f)));
    }

    void ShowCardSpots()
    {
        for (var i = 0; i < wasteBackgroundTypes.Length; i++) ChangeCardSpot(i, wasteBackgroundTypes[i]);
    }
}
