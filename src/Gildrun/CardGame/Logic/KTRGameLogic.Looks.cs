using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Ui;

namespace Gildrun.CardGame;

// The looks that the player has chosen for cards and table.
public abstract partial class KTRGameLogic
{
    /// <summary>All that can be chosen.</summary>
    public KTRCustomizationOptions playCustomizationOptions = null!;

    CardArt cardArt = null!;

    public KTRCardFaceDefinition currentCardFace { get; private set; } = null!;
    public KTRResourceDefinition currentCardBack { get; private set; } = null!;
    public KTRCardShadowDefinition currentCardShadow { get; private set; } = null!;
    public KTRBackgroundDefinition currentBackground { get; private set; } = null!;
    public KTRCardStackBackgroundDefinition currentCardSpot { get; private set; } = null!;

    /// <summary>The last choices that were not lent for a while.</summary>
    public KTRCardFaceDefinition lastSavedCardFace { get; private set; } = null!;
    public KTRResourceDefinition lastSavedCardBack { get; private set; } = null!;
    public KTRBackgroundDefinition lastSavedBackground { get; private set; } = null!;

    public bool darkModeAvailable => playCustomizationOptions.darkModeAvailable;

    protected static KTRCardLoader cardLoader => KTRGameManagerBase.instance.cardLoader;

    protected abstract Suit[] supportedSuits { get; }

    /// <summary>Shows other cards. With <paramref name="forceReload"/> they are shown anew even if they are the present ones.</summary>
    public virtual void ChangeCardVisuals(KTRCardFaceDefinition face, KTRResourceDefinition back, bool forceReload = false)
    {
        if (face == currentCardFace && back == currentCardBack && !forceReload) return;

        (currentCardFace, currentCardBack) = (face, back);
        ConfigureCardLoader();
    }

    public void ChangeBackground(KTRBackgroundDefinition background)
    {
        currentBackground = background;
        playfieldBase.ChangeBackground(background);
    }

    /// <summary>Lets the new background come slowly.</summary>
    public void TransitionBackground(KTRBackgroundDefinition background)
    {
        var old = currentBackground;
        currentBackground = background;
        playfieldBase.TransitionBackground(old, background);
    }

    public void ChangeCardSpotBackground(KTRCardStackBackgroundDefinition spot)
    {
        currentCardSpot = spot;
        ConfigureCardLoader();
    }

    /// <summary>Remembers the present choices, so that what is tried or lent can be taken back.</summary>
    public void CacheCurrentCustomizationOptions()
    {
        if (!currentBackground.IsTemporaryUnlockOption) lastSavedBackground = currentBackground;
        if (!currentCardBack.IsTemporaryUnlockOption) lastSavedCardBack = currentCardBack;
        if (!currentCardFace.IsTemporaryUnlockOption) lastSavedCardFace = currentCardFace;
    }

    public void RestoreCachedCustomizationOptions()
    {
        ChangeCardVisuals(lastSavedCardFace, lastSavedCardBack);
        if (lastSavedBackground != currentBackground) ChangeBackground(lastSavedBackground);
    }

    public void ReportAnalyticsForVisuals()
    {
        var parameters = new Dictionary<string, string>();
        Add("Background", currentBackground);
        Add("CardBack", currentCardBack);
        Add("CardFront", currentCardFace);
        Add("CardSpot", currentCardSpot);
        var eventName = KTRUIManager.isTablet ? KTRAnalyticsKeys.COMMITTED_SURFACE_TABLET : KTRAnalyticsKeys.COMMITTED_SURFACE_PHONE;
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, eventName, parameters);

        void Add(string kind, KTRResourceDefinition look) =>
            (parameters[kind + "Id"], parameters[kind + "Name"]) = (look.UniqueId.ToString(), look.name);
    }

    /// <summary>Provides the pictures of the cards in the size that they have now; to be called whenever that may have changed.</summary>
    protected void LoadForLayout() => cardLoader.LoadForLayout(cardArt, playfieldBase.positioner.cardRect.Size);

    /// <summary>Everything that lies on the table and wears the present looks.</summary>
    protected virtual CardArt MakeCardArt() => new(currentCardFace, currentCardBack, currentCardShadow, currentCardSpot);

    /// <summary>The cards have other pictures, or the same in another size.</summary>
    protected virtual void HandleCardAtlasChanged()
    {
        hintManagerBase.UpdateHintCardVisuals(cardLoader, cardArt);
        playfieldBase.RebuildDeckVisuals(cardArt);
        playfieldBase.ChangeCardSpotBackground(currentCardSpot);
    }

    /// <summary>Makes the cards, and dresses them and the table.</summary>
    protected virtual void OnInitialCardConfigure()
    {
        cardLoader.onCardAtlasChanged.Subscribe(HandleCardAtlasChanged);
        playfieldBase.InitializeDeck(cardLoader, supportedSuits, KTRCard.allRanks);
        ChangeBackground(currentBackground);
    }

    protected void ConfigureCardLoader()
    {
        cardArt = MakeCardArt();
        LoadForLayout();
    }
}
