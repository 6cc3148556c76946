/*
 * Shows the scrapbook of a travel journey over the map: coins fall into the shop, the page slides
 * in, and the newest souvenir flies from the shop to its place. Open builds the page, lets the
 * caller set the callbacks, and then runs TakeIn. The state goes from Opening to Open in Settle,
 * to Closing in PutInto and to Closed in OnDestroyed, and both Close and the screen size handler
 * act by it. TakeIn reaches Settle through its finally block, so a full run and one cut short end
 * alike.
 */
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>
/// Opens over the map when a shop is reached, and takes in what the player finds there. It stays until one of the map's buttons puts it
/// away into that of the shelf.
/// </summary>
sealed class Scrapbook : Component
{
    /// <summary>
    /// Opening is the default value, so a new book is in it without an assignment.
    /// </summary>
    enum State { Opening, Open, Closing, Closed }

    const int Coins = 5;
    const float CoinSize = 110, CoinDistance = 90, CoinHeight = 360, CoinInterval = 0.07f, CoinFall = 0.35f;
    const float SlideInDelay = 0.7f, SlideInDuration = 0.5f, DimmerDuration = 0.2f, DimmerAlpha = 0.75f;
    const float FlyDuration = 0.6f, StampDuration = 0.35f, ShineDelay = 0.15f, ClosingDuration = 1;
    const float Size = 1.25f, LargeSize = 2;

    // What the window leaves free of the bars, and the book takes of that.
    const float FreeHeight = 0.74f, FreeWidth = 0.94f, Rise = 60;

    static readonly Vector2 scrapbookSize = new(2048, 1280);
    /// <summary>
    /// Measured from the middle of the unscaled page, one for each badge step. The first has the x
    /// of the title, so PageMiddle in SouvenirView has to change with it.
    /// </summary>
    static readonly Vector2[] places = [new(-494, -90), new(360, 230), new(640, -170)];

    SceneObject page = null!, souvenir = null!;
    Picture dimmer = null!;
    GlowBurst shine = null!;
    JourneyCompleteBanner? banner;
    /// <summary>
    /// Null until PutInto starts the effect; kept so that a change of the screen size can end it
    /// early.
    /// </summary>
    KTRTweenerBase? closing;
    Vector3 place;
    State state;

    /// <summary>The player can put it away now.</summary>
    public Action opened = static () => { };

    /// <summary>Told once in any case, also when the map goes.</summary>
    public Action closed = static () => { };

    /// <param name="shop">Where the player has found something, in pixels from the middle of the window.</param>
    public static Scrapbook Open(SceneObject screen, KTRHolidayEventInstance journey, Vector3 shop, Action<Scrapbook> author)
    {
        var book = screen.AddElement("Scrapbook", static made => made.Rect.Fill()).Add<Scrapbook>(made => made.Build(journey));
        // Over the map, below its bars.
        book.Object.ChildIndex = 1;
        // Comes before the run, so that opened and closed are set by the time Settle or
        // OnDestroyed calls them.
        author(book);
        book.Run(book.TakeIn(shop));
        return book;
    }

    /// <summary>Puts it away. While it opens, a press only brings all to its place.</summary>
    /// <returns>Whether it closes from now on.</returns>
    public bool Close(KTRTMPButton shelfButton)
    {
        // Stopping the run leads to Settle, which makes the state Open. This press still returns
        // false; it takes another one to close.
        if (state == State.Opening) StopAllTasks();
        else if (state == State.Open)
        {
            PutInto(shelfButton);
            return true;
        }
        return false;
    }

    protected override void OnCreated() => KTRUIManager.instance.onScreenSizeChanged.Subscribe(HandleScreenSizeChanged);

    protected override void OnDestroyed()
    {
        KTRUIManager.instance.onScreenSizeChanged.Unsubscribe(HandleScreenSizeChanged);
        // The state becomes Closed here alone, so closed is told once, whether the book was put
        // away or went with the map.
        if (state == State.Closed) return;

        state = State.Closed;
        closed();
    }

    /// <summary>
    /// Needs a badge step from 1 to 3: there are three places, and the last souvenir added is the
    /// one TakeIn animates.
    /// </summary>
    void Build(KTRHolidayEventInstance journey)
    {
        var (definition, step) = ((KTRTravelSouvenirEventDefinition)journey.eventDefinition!, journey.rewardsStatus.badgeStep);
        dimmer = Object.AddCover("Dark", null);
        (dimmer.Color, dimmer.TakesHits) = (Color.Black.WithAlpha(0), true);
        page = Object.AddElement("Page", static made => made.Rect.SetSize(scrapbookSize));
        page.AddPicture(Resources.Load<Sprite>("Images/Travel/scrapbook-open"), scrapbookSize.X, scrapbookSize.Y);
        SouvenirView.AddTitle(page, definition.GetEventName().Get(), KTRUtil.GetCultureAppropriateDateTimeString(journey.GetEventStartTime()));
        shine = page.AddGlow();
        // Each pass overwrites souvenir and place, so they end up as those of the newest one. With
        // step 2, the first is simply on the page, and the second, at (360, 230), flies in.
        for (var i = 0; i < step; i++)
        {
            souvenir = page.AddSouvenir(definition.souvenirs.GetBadgeSpriteForCustomStatusIndex(i + 1));
            (souvenir.Transform.LocalPosition, souvenir.Transform.LocalScale) = (place = new(places[i], 0), new(Size, Size, 1));
        }
        shine.Transform.LocalPosition = place;
        if (journey.IsEventCompleted()) banner = JourneyCompleteBanner.AddTo(Object);
        // Has to come before TakeIn, which takes the position set here as the one where the slide
        // ends.
        Fit();
        page.Active = false;
    }

    IEnumerator<Wait> TakeIn(Vector3 shop)
    {
        var sounds = KTRCoreAudioHooks.instance;
        try
        {
            var inShop = new Vector3(UIManager.instance.ToCanvas(new(shop.X, shop.Y)), 0);
            sounds.travelSouvenirSagamapTokens.Play();
            Pay(inShop);
            yield return Wait.Seconds(SlideInDelay);

            sounds.travelSouvenirSagamapShopUnlock.Play();
            sounds.travelSouvenirSagamapScrapbookSlideIn.Play();
            new KTRGenericTweener(part => dimmer.Color = Color.Black.WithAlpha(part * DimmerAlpha), new(DimmerDuration)).Start();
            page.Active = true;
            souvenir.Active = false;
            var resting = page.Transform.LocalPosition;
            // Starts one canvas width to the left of its resting place.
            page.Transform.LocalPosition = resting - new Vector3(UIManager.instance.GetCanvasSize().X, 0, 0);
            page.Transform.MoveTo(resting, SlideInDuration, Easing.CubeOut);
            yield return Wait.Seconds(SlideInDuration);

            sounds.travelSouvenirBadgeMovesUp.Play();
            souvenir.Active = true;
            // Set in world space because the souvenir is a child of the page, which is moved and
            // scaled, while inShop is relative to this object. The flight to place is then in the
            // page's own coordinates.
            souvenir.Transform.Position = Transform.ToWorld(inShop);
            souvenir.Transform.LocalScale = default;
            souvenir.Transform.MoveTo(place, FlyDuration, Easing.CubeInOut);
            souvenir.Transform.ScaleTo(LargeSize, FlyDuration, Easing.CubeOut);
            yield return Wait.Seconds(FlyDuration);

            // Pressed onto the page.
            souvenir.Transform.ScaleTo(Size, StampDuration, Easing.CubeIn);
            yield return Wait.Seconds(StampDuration + ShineDelay);
            sounds.travelSouvenirTokenShines.Play();
            shine.Play(0.5f, delay: 0);
        }
        finally
        {
            Settle();
        }
    }

    /// <summary>What was found on the way goes into the shop.</summary>
    void Pay(Vector3 shop)
    {
        // With five coins, i - Coins / 2 runs from -2 to 2, so they start from 180 left to 180
        // right of the shop. The last one sets out after 4 * 0.07 = 0.28 s and lands at 0.63 s,
        // before the 0.7 s of SlideInDelay are over.
        for (var i = 0; i < Coins; i++)
        {
            var coin = Object.AddPicture(KTRTravelSouvenirCardToken.Coin, CoinSize, CoinSize);
            coin.Transform.LocalPosition = shop + new Vector3((i - Coins / 2) * CoinDistance, CoinHeight, 0);
            coin.Transform.MoveTo(shop, CoinFall, Easing.CubeIn, i * CoinInterval, then: coin.Object.Destroy);
        }
    }

    /// <summary>However far it has come: all is in its place.</summary>
    void Settle()
    {
        // The run may also end because the book is destroyed; then nothing is left to arrange, and
        // opened must not be told.
        if (state != State.Opening || !this.Exists()) return;

        state = State.Open;
        dimmer.Color = Color.Black.WithAlpha(DimmerAlpha);
        page.Active = souvenir.Active = true;
        souvenir.Transform.MoveTo(place, 0);
        souvenir.Transform.ScaleTo(Size, 0);
        Fit();
        banner.OrNull()?.Appear();
        opened();
    }

    /// <summary>
    /// The effect hangs below the UI root and not below this object, so the completion has to
    /// destroy both. Destroying this object leads to OnDestroyed, which tells closed.
    /// </summary>
    void PutInto(KTRTMPButton shelfButton)
    {
        state = State.Closing;
        KTRCoreAudioHooks.instance.travelSouvenirSagamapScrapbookSlideOut.Play();
        banner.OrNull()?.Leave();
        dimmer.FadeTo(0, ClosingDuration);
        var effect = SceneObject.ForInterface("Page", UIManager.instance.uiRoot.Object).Add<KTRUIGenieEffect>();
        effect.SetupEffect(page.Rect, argShowImmediately: true);
        page.Active = false;
        closing = effect.PlayEffectAnimation(shelfButton.Rect, () =>
        {
            effect.Object.Destroy();
            Object.Destroy();
        }, ClosingDuration);
    }

    void HandleScreenSizeChanged(KTRLayout layout)
    {
        if (state == State.Opening) StopAllTasks();
        // Completing the effect early destroys the book. An opening book has been settled by the
        // line before, so it is Open here and gets fitted to the new size.
        closing?.Remove(callOnComplete: true);
        if (state == State.Open) Fit();
    }

    /// <summary>
    /// Takes the smaller of the two ratios, so the whole book fits. On a canvas of 1920 by 1080 the
    /// window is 1804.8 by 799.2, the ratios are 0.88 and 0.62, and the height decides; the banner
    /// then lies at 60 - 399.6 = -339.6.
    /// </summary>
    void Fit()
    {
        var window = UIManager.instance.GetCanvasSize() * new Vector2(FreeWidth, FreeHeight);
        page.Transform.MoveTo(new Vector3(0, Rise, 0), 0);
        var size = MathF.Min(window.X / scrapbookSize.X, window.Y / scrapbookSize.Y);
        page.Transform.LocalScale = new(size, size, 1);
        // On the lower edge of the book.
        banner.OrNull()?.Transform.LocalPosition = new(0, Rise - size * scrapbookSize.Y / 2, 0);
    }
}
