/*
 * Spreads the hearts of the extra deck as a fan beside a panel with a shuffle button, a flip
 * toggle and a progress bar. Init picks the cards and binds the controls. Showing the view hides
 * the table's own cards and lays the first fan, and dismissing it undoes that. Fan works out the
 * places and Fly sends the cards there, while a shared count of landed cards feeds the bar.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Game;

/// <summary>Lets thirteen cards fly, flip and fan, and shows what a panel can hold. Start with "--show demo".</summary>
public sealed class DemoController : KTRMultiLayoutUI<DemoElements>, KTRIPresentableUIView
{
    const float FlightDuration = 0.7f;
    const float FlightDelay = 0.05f;
    const float FanAngle = 70;

    // The distance of the fan's cards from its pivot, in card heights.
    const float FanRadius = 1.5f;

    List<KTRCard> cards = null!;
    KTRCard[] hidden = [];
    int arrived;

    protected override IReadOnlyList<Template<DemoElements>> layoutPrefabs => [DemoView.Any];

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        // The spread makes a list of our own, so that Shuffle mixes this list and not the deck.
        cards = [.. GameManager.instance.playfield.extraCardsDeck.myCards.Where(static card => card.suit == Suit.Hearts).Order()];
        currentlyDisplayedElement.shuffleButton.Clicked.Add(Shuffle);
        currentlyDisplayedElement.backsToggle.Changed.Add(Flip);
    }

    void KTRIPresentableUIView.ViewWillBeShown()
    {
        // Notes just the cards that are visible now, so that dismissal doesn't reveal others that
        // were hidden before.
        hidden = [.. GameManager.instance.playfield.deck.myCards.Where(static card => card.GetVisibility())];
        foreach (var card in hidden) card.SetVisibility(false);
        // The table puts the cards away each time it is laid out.
        KTRUIManager.instance.DelHandleScreenSizeChanged.Subscribe(Fan);
        Fan();
    }

    void KTRIPresentableUIView.ViewWasDismissed()
    {
        // Must come before the object goes, or a later change of the screen size would call Fan on
        // a destroyed view.
        KTRUIManager.instance.DelHandleScreenSizeChanged.Unsubscribe(Fan);
        foreach (var card in hidden) card.SetVisibility(true);
        GameManager.instance.playfield.PositionAllCards();
        Object.Destroy();
    }

    public bool HandleBackButtonPressed()
    {
        KTRUIManager.instance.DismissView(this);
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    void Shuffle()
    {
        cards.Shuffle();
        Fan();
    }

    void Flip(bool toBack)
    {
        for (var i = 0; i < cards.Count; i++) cards[i].FlipToSide(toBack ? Side.Back : Side.Front, animate: true, animDelay: i * FlightDelay);
    }

    void Fan()
    {
        arrived = 0;
        ShowProgress();
        var table = GameManager.instance.playfield.positioner;
        // Beside the panel, or above it.
        var free = table.IsPortrait() ? new Vector2(0.5f, 0.78f) : new(0.32f, 0.6f);
        // The pivot lies one radius below the chosen point, so that the middle card lands on that
        // point.
        var pivot = table.cameraRect.Min + table.cameraRect.Size * free - new Vector2(0, table.cardRect.Height * FanRadius);
        for (var i = 0; i < cards.Count; i++)
        {
            // With thirteen cards this gives 35 degrees for the first, 0 for the seventh and -35
            // for the last. It needs at least two cards, since it divides by one less than their
            // count.
            var angle = FanAngle * (0.5f - i / (cards.Count - 1f));
            // The sign turns so that the first card, at 35 degrees, gets a sine of -0.57 and
            // stands left of the pivot.
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(-angle));
            Fly(cards[i], new(pivot + new Vector2(sin, cos) * table.cardRect.Height * FanRadius, -i * 0.1f), angle, i * FlightDelay);
        }
    }

    void Fly(KTRCard card, Vector3 to, float angle, float delay)
    {
        var tweens = KTRTweenManager.instance;
        tweens.RemoveTweenersForTarget(card.Transform);
        card.SetVisibility(true);
        card.SetNormalRotationZ(angle);
        card.ResetScaleToNormal();
        // The depth takes its final value before the flight, so that the cards overlap in fan
        // order on their way, too.
        card.Transform.LocalPosition = card.Transform.LocalPosition with { Z = to.Z };
        card.Transform.MoveTo(to, FlightDuration, Easing.BackOut, delay, () =>
        {
            arrived++;
            ShowProgress();
        });
        card.ResetRotation();
    }

    void ShowProgress()
    {
        // Without the cast, whole-number division would keep the bar at 0 until the last card has
        // landed.
        currentlyDisplayedElement.progress.FillAmount = arrived / (float)cards.Count;
        currentlyDisplayedElement.progressText.Text = KTRLocalization.Get(LocKey.KTR.PAGE_COUNT, arrived, cards.Count);
    }
}
