using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Celebrations;

/// <summary>
/// The cards celebrate a won deal. Every play ends in <see cref="Cleanup"/>, whichever way it comes to its end, and leaves all
/// cards below the deck, unturned, in their usual size and hidden.
/// <para>
/// A new kind is a short file. Most derive from <see cref="KTRWinningAnimationCascade"/>, which brings the cards to their places
/// and away again; its comment says how. Then the kind gets a value and a line in <see cref="KTRWinningAnimationObject"/>, which
/// makes it; a title in all tables of texts; and a line in <see cref="KTRWinningAnimationsList"/>, under whose name it is
/// collected. "--win NAME" plays it at once, and make-pictures.cs photographs it for the collection.
/// </para>
/// </summary>
public abstract class KTRWinningAnimationBase : KTRIWinningSequence
{
    const float TapToSkipDelay = 0.25f;
    const float FirstDepth = 50;
    const float DepthStep = 0.1f;
    const float UsualSide = 800;

    /// <summary>For what cameras of an animation see, and no other.</summary>
    protected static readonly int frontLayer = Layers.Add("Card3D");

    static readonly Func<bool> WinningAnimationFrameRateBlocker = static () => true;

    /// <summary>The cards to play with: the whole deck, or fewer if the kind takes some out.</summary>
    protected readonly List<KTRCard> cards = [];

    /// <summary>Its children are the cards, whose places and angles count from here. It lies in the middle of the window.</summary>
    protected KTRDeck deck = null!;

    /// <summary>Where the animation should play, what the window shows, and the size of a card. The unit is a pixel.</summary>
    protected Rect playfieldRect, screenRect, cardRect;
    protected bool isPortrait;

    /// <summary>What a pixel is in a window whose shorter side has 800 of them: in this measure kinds give lengths as plain numbers.</summary>
    protected float unit => MathF.Min(screenRect.Width, screenRect.Height) / UsualSide;

    Action? delOnAnimationDone;
    KTRCountdownTimer? animTimer, animTimeLimitTimer;
    SceneObject? cardCamera;

    public bool isRunning { get; protected set; }
    public bool canBeSkipped { get; set; } = true;
    public bool canBeAutoSkipped => true;

    /// <summary>By when the play must be over, in seconds; 0 when it may take its own time.</summary>
    public float timeLimit { get; set; }

    /// <summary>The animation is only shown to the player: the bars around the table stay as they are.</summary>
    public bool isDisplayingPreview { get; set; }

    /// <summary>Places count from the middle of <see cref="playfieldRect"/>. Kinds that know their place in the window refuse.</summary>
    public virtual bool centerOnRectParameters { get; set; }

    /// <summary>The animation begins with the words of praise, not after them.</summary>
    public bool ignoreAnimationDelay { get; protected set; }

    /// <summary>The news of a new animation comes while it still plays, and must not cut it short: the cards fly on in front of it.</summary>
    protected bool playsInFront => !isDisplayingPreview && GameManager.instance.gameLogic.showingCollectionPopupFlag;

    /// <summary>The kind looks at the <see cref="frontLayer"/> itself.</summary>
    protected virtual bool hasOwnCamera => false;

    /// <summary>For such a camera: usually right after the table, and before all views.</summary>
    protected float cameraDepth => playsInFront ? 0 : KTRGameManagerBase.instance.gameCamera.Depth + 0.5f;

    /// <summary>Where all that the animation shows must be.</summary>
    protected int layer => hasOwnCamera || playsInFront ? frontLayer : deck.Object.Layer;

    /// <summary>Right before each play. Kinds build anew here what depends on the window.</summary>
    public virtual void Initialize(KTRDeck newDeck, Rect newPlayfieldRect, Rect newScreenRect, Rect newCardRect)
    {
        (deck, playfieldRect, screenRect, cardRect) = (newDeck, newPlayfieldRect, newScreenRect, newCardRect);
        isPortrait = screenRect.Width < screenRect.Height;
        cards.Clear();
        cards.AddRange(deck.myCards);
    }

    public virtual void StartSequence(Action? onComplete)
    {
        KTRFrameRateLimiter.Current.AddFrameRateLimiterBlocker(WinningAnimationFrameRateBlocker);
        delOnAnimationDone = onComplete;
        // The last ones may still be on their way off the table.
        BringCardsToRest();
        foreach (var card in cards)
        {
            card.FlipToSide(Side.Front);
            card.Object.Layer = layer;
        }
        if (playsInFront && !hasOwnCamera) AddFrontCamera();
        SetAllCardsVisibility(true);
        if (!isDisplayingPreview) UIManager.instance.ShowHUD(false);
        if (UIManager.instance.IsTapToSkipWinAnimEnabled()) UIManager.instance.SetTapToSkipVisibility(true, forceTopLayer: true, TapToSkipDelay);
        // The end phase of the kind is part of the time.
        if (timeLimit > 0)
            animTimeLimitTimer = KTRTimerManager.instance.StartCountdownTimer(timeLimit - GetCancelDuration(), _ =>
            {
                // There is little left to skip, and soon it would stand on an empty table.
                UIManager.instance.SetTapToSkipVisibility(false);
                CancelSequence(performCallback: true, immediate: false);
            });
    }

    /// <summary>Ends the play early: at once, or with the way in which the cards leave.</summary>
    public abstract void CancelSequence(bool performCallback, bool immediate);

    public void SkipSequence()
    {
        SetAllCardsVisibility(false);
        if (!isDisplayingPreview) UIManager.instance.ShowHUD(true);
    }

    public abstract float GetDuration();

    /// <summary>How long the cards take to leave.</summary>
    public virtual float GetCancelDuration() => 0;

    /// <summary>What the name of the kind does not tell, for reports.</summary>
    public virtual string GetAdditionalDescription() => "";

    public void DoFirstUpdate() { }
    public virtual void DoUpdate(KTRTimeVals timeVals) { }

    /// <summary>Ends the play after this real time, whatever else happens.</summary>
    protected void StartAnimationTimer(float duration) =>
        animTimer = KTRTimerManager.instance.StartCountdownTimer(duration, _ => Cleanup(performCallback: true));

    /// <summary>The end of each play. Kinds put their own things away first.</summary>
    protected virtual void Cleanup(bool performCallback)
    {
        isRunning = false;
        BringCardsToRest();
        cardCamera.OrNull()?.Destroy();
        var onDone = delOnAnimationDone;
        delOnAnimationDone = null;
        // The next step begins here, and may have hidden the bars for itself.
        if (performCallback) onDone?.Invoke();
        animTimer?.Stop();
        animTimeLimitTimer?.Stop();
        animTimer = animTimeLimitTimer = null;
        SetAllCardsVisibility(false);
        if (!isDisplayingPreview && !GameManager.instance.gameLogic.IsCrownShowing()) UIManager.instance.ShowHUD(true);
        KTRFrameRateLimiter.Current.RemoveFrameRateLimiterBlocker(WinningAnimationFrameRateBlocker);
    }

    /// <summary>How much faster a play of this length goes, so that the time limit leaves room for all of it.</summary>
    protected float HasteFor(float seconds) => timeLimit > 0 ? MathF.Max(1, seconds / timeLimit) : 1;

    /// <summary>The cards without their shadows. Those of a game in progress are left alone.</summary>
    protected void SetAllCardsVisibility(bool visible)
    {
        if (GameManager.instance.gameLogic.IsGameInProgress() && !isDisplayingPreview) return;

        foreach (var card in cards)
        {
            card.SetVisibility(visible, alsoSetShadowVisibility: false);
            card.SetShadowVisibility(false);
        }
    }

    /// <summary>Where the middle of a card may be, so that all of it lies in an area.</summary>
    protected Rect RoomForCards(Rect area) => new(area.Min + cardRect.Size / 2, area.Size - cardRect.Size);

    /// <summary>Lays the cards over one another; <paramref name="ascending"/>: the first one undermost.</summary>
    protected void ReorderZValues(bool ascending)
    {
        for (var i = 0; i < cards.Count; i++)
        {
            var depth = FirstDepth - DepthStep * (ascending ? i : cards.Count - 1 - i);
            cards[i].Transform.LocalPosition = cards[i].Transform.LocalPosition with { Z = depth };
        }
    }

    /// <summary>Kings first.</summary>
    protected void SortCardsByRank() => cards.Sort(static (a, b) => (b.rank - a.rank) * 13 + (a.suit - b.suit));

    /// <summary>Each suit from Ace to King.</summary>
    protected void SortCardsBySuit() => cards.Sort(static (a, b) => (b.suit - a.suit) * 13 + (a.rank - b.rank));

    // Before all views.
    void AddFrontCamera()
    {
        var gameCamera = KTRGameManagerBase.instance.gameCamera;
        cardCamera = new("WinningAnimationCardCamera", deck.Object.Parent);
        cardCamera.Transform.Position = gameCamera.Transform.Position;
        cardCamera.Add<Camera>(camera =>
        {
            camera.CopySettings(gameCamera);
            (camera.Layers, camera.Clear, camera.Depth) = (1u << frontLayer, CameraClear.Depth, 0);
        });
    }

    void BringCardsToRest()
    {
        foreach (var card in deck.myCards)
        {
            card.Object.Layer = deck.Object.Layer;
            card.SetNormalRotationZ(0);
            card.CancelAllAnimations();
            card.SetVertexColor(Color.White);
        }
    }
}
