using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.MiniGames;

/// <summary>The table of the memory game while it is open, with its cards around an empty middle. A unit of its world is a pixel.</summary>
public sealed class MemoryBoard : Component
{
    const int GRID_SIZE = 5;
    const float DEAL_ANIMATION_MOVE_DURATION = 0.25f, DEAL_ANIMATION_MOVE_DELAY_OFFSET = 0.065f;
    const float WINNING_ANIMATION_DURATION = 0.5f, WINNING_ANIMATION_DELAY = 1.75f;

    // Of the playing area: the rest are the gaps.
    const float CardsInWidth = 0.95f, CardsInHeight = 0.9f;

    // Before the cameras of the views.
    const float CameraDepth = -2.5f;
    const float CameraDistance = 100, GroundDistance = 300;

    readonly List<KTRCard> cards = [];
    SpriteRenderer ground = null!;
    KTRCardLoader cardLoader = null!;
    float largestPart;

    public Camera Camera { get; private set; } = null!;

    /// <summary>In pixels.</summary>
    public Vector2 CardSize { get; private set; }

    /// <param name="largestPart">Of the window's width or height, for the cards.</param>
    public static MemoryBoard Make(KTRCardLoader cardLoader, float largestPart) =>
        new SceneObject("Memory", GameManager.instance.Object) { Layer = Layers.Add("Memory") }.Add<MemoryBoard>(board =>
            (board.cardLoader, board.largestPart) = (cardLoader, largestPart));

    /// <summary>The next card, row by row from the upper left. <see cref="Fit"/> gives all of them their places.</summary>
    public void AddCard(KTRDealBase.CardRankSuit dealt, bool isFacingFront)
    {
        var card = new SceneObject($"MiniGameCard_{dealt.rank}_Of_{dealt.suit}", Object).Add<KTRCard>();
        card.Init(dealt.rank, dealt.suit);
        cardLoader.CreateCard(card);
        card.FlipToSide(isFacingFront ? KTRCard.Side.Front : KTRCard.Side.Back, forceFlip: true);
        card.Object.SetLayerOfTree(Object.Layer);
        cards.Add(card);
    }

    public void HideCards()
    {
        foreach (var card in cards) card.SetVisibility(false);
    }

    /// <summary>Fits all into the window. What was moving has arrived.</summary>
    public void Fit()
    {
        Camera.HalfHeight = Screen.Height / 2f;
        ground.Size = new(MathF.Max(Screen.Width, Screen.Height));
        var area = GetGameRect();
        CardSize = FindCardSize(area);
        DressCards();
        var place = 0;
        for (var row = 0; row < GRID_SIZE; row++)
            for (var column = 0; column < GRID_SIZE; column++)
            {
                if ((row, column) == (GRID_SIZE / 2, GRID_SIZE / 2)) continue;

                var step = (area.Size - CardSize) / (GRID_SIZE - 1);
                cards[place++].Transform.LocalPosition = new(area.Left + CardSize.X / 2 + column * step.X, area.Top - CardSize.Y / 2 - row * step.Y, 0);
            }
    }

    /// <summary>The cards come one after another from below.</summary>
    public void Deal()
    {
        KTRCoreAudioHooks.instance.memoryAudioHooks.dealMemoryCards.Play();
        // They still come one by one then; without any duration all would be there at once.
        var duration = KTRUserSettings.Current.isReducedAnimationsEnabled ? 0.001f : DEAL_ANIMATION_MOVE_DURATION;
        for (var i = 0; i < cards.Count; i++)
        {
            var (card, place) = (cards[i], cards[i].Transform.LocalPosition);
            card.SetVisibility(true);
            card.Transform.LocalPosition = new(0, -Camera.HalfHeight - 0.51f * CardSize.Y, place.Z);
            card.Transform.MoveTo(place, duration, Easing.QuadOut, i * DEAL_ANIMATION_MOVE_DELAY_OFFSET);
        }
    }

    /// <summary>All pairs are found: the cards have done their work.</summary>
    public void Clear() => Run(ShrinkCards());

    /// <summary>The card under a pixel, or the one that is nearest to it.</summary>
    public KTRCard? FindCard(Vector2 screenPoint)
    {
        Span<HitBox> boxes = new HitBox[4];
        KTRCard? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var box in boxes[..HitBox.FindAt(screenPoint, Camera, boxes)])
        {
            if (box.Get<KTRCard>() is not { } card || !cards.Contains(card) || !card.IsTouchable()) continue;

            var middle = Camera.WorldToScreen(card.Transform.Position);
            var distance = Vector2.Distance(screenPoint, new(middle.X, middle.Y));
            if (distance < least) (nearest, least) = (card, distance);
        }
        return nearest;
    }

    protected override void OnCreated()
    {
        Camera = new SceneObject("Memory camera", Object) { Layer = Object.Layer }.Add<Camera>(camera =>
        {
            camera.Transform.LocalPosition = new(0, 0, -CameraDistance);
            (camera.Depth, camera.Clear, camera.Layers, camera.Enabled) = (CameraDepth, CameraClear.Depth, 1u << Object.Layer, false);
        });
        ground = new SceneObject("Ground", Object) { Layer = Object.Layer }.Add<SpriteRenderer>(static ground =>
            ground.Sprite = Resources.Load<Sprite>("Images/Interface/backgrounds/northern-lights"));
        ground.Transform.LocalPosition = new(0, 0, GroundDistance);
    }

    // Not at once with a delay: a card can't shrink and turn, and the last one is still turning.
    IEnumerator<Wait> ShrinkCards()
    {
        yield return Wait.Seconds(WINNING_ANIMATION_DELAY);

        foreach (var card in cards) card.Transform.ScaleTo(new Vector3(0, 0, 1), WINNING_ANIMATION_DURATION, Easing.BackIn);
        KTRCoreAudioHooks.instance.memoryAudioHooks.endingCelebration.Play();
    }

    void DressCards()
    {
        var logic = GameManager.instance.gameLogic;
        cardLoader.LoadForLayout(new(logic.currentCardFace, logic.currentCardBack, logic.currentCardShadow), CardSize);
        foreach (var card in cards)
        {
            card.CancelAllAnimations();
            card.UpdateNormalScale(CardSize.Y);
            cardLoader.SetCardImage(card, KTRCard.Side.Front, logic.currentCardFace);
            cardLoader.SetCardImage(card, KTRCard.Side.Back, logic.currentCardBack);
        }
    }

    // It has the form of a card, in whichever window.
    Rect GetGameRect()
    {
        var free = KTRUtil.GetSafeAreaInWorldSpace(Camera);
        var width = MathF.Min(free.Width, free.Height * KTRPlayfieldPositioner.CARD_WIDTH_HEIGHT_RATIO) * largestPart;
        var size = new Vector2(width, width / KTRPlayfieldPositioner.CARD_WIDTH_HEIGHT_RATIO);
        return new(free.Center - size / 2, size);
    }

    static Vector2 FindCardSize(Rect area)
    {
        const float ratio = KTRPlayfieldPositioner.CARD_WIDTH_HEIGHT_RATIO;
        var height = MathF.Min(area.Width * CardsInWidth / GRID_SIZE / ratio, area.Height * CardsInHeight / GRID_SIZE);
        return new(height * ratio, height);
    }
}
