/*
 * Draws one level of the map and answers the pointer on it. Init creates the child objects once
 * and leaves them without pictures; SetLevelData then makes the node a certain level and can be
 * called again to turn it into another. What it shows is taken from the map's config and from the
 * state that the map reports, through UpdateActiveNodeButton and UpdateVisualState. Unlocking and
 * the opening of a gift run over several frames, and their callers get a FrameTask for them.
 * Clicks go on to the map, which decides what they do.
 */
using Gildrun.CardGame;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Maps;

/// <summary>A level on the map: a coin with its number, or the badge that it brings. What else the player earns there stands beside it.</summary>
public sealed class KTREventsHubSagaMapLevelNode : KTRWorldSpaceButton2D
{
    public enum NodeType { Base = 0, Normal = 1, Badge = 2, Decoration = 3, Challenge = 4, TravelSouvenirBadge = 5 }

    public enum NodeState { Default = 0, Locked = 1, Unlocked = 2, Achieved = 3 }

    /// <summary>Of the level that is played next.</summary>
    const float selectedNodeScale = 1.15f;

    // As a part of its size at rest.
    const float HoverScale = 1.08f, PressedScale = 0.92f, HoverTime = 0.12f;
    const float GiftSize = 260, GiftRise = 170, GiftTime = 1.4f, GiftFadeTime = 0.3f;
    const float ShakeTime = 0.35f, ShakeReach = 9, OpenTime = 0.5f;
    const int Shakes = 4;
    /// <summary>
    /// The hit box is a square of 230, somewhat larger than the badge.
    /// </summary>
    const float Reach = 230, BadgeSize = 196;

    // From this level on numbers are smaller.
    const int reducedNodeFontSizeLevelStart = 1000;
    const float defaultNodeFontSize = 76, reducedNodeFontSize = 60;

    static readonly Vector2 NumberArea = new(190, 120);

    KTREventsHubSagaMapWorldSpaceController map = null!;
    SceneObject coin = null!;
    SpriteRenderer place = null!, badge = null!, border = null!, mark = null!;
    TextRenderer number = null!;
    /// <summary>
    /// Made when sparks first fly, as many levels need none.
    /// </summary>
    Particles? sparks;
    MapDecoration decoration = null!;
    MapGlow glow = null!;
    SpriteRenderer gift = null!;

    public int levelNumber { get; private set; }

    /// <summary>
    /// Normally what the map reports, but Unlock sets it by itself in the middle of its animation.
    /// </summary>
    public NodeState currentState { get; private set; }

    /// <summary>
    /// Looked up on each use, so it follows levelNumber and changes of the config; a level without
    /// an entry is a normal one.
    /// </summary>
    NodeType Type => map.sagaMapConfigData.specialNodeLocations.GetValueOrDefault(levelNumber, NodeType.Normal);

    internal void Init(KTREventsHubSagaMapWorldSpaceController owner)
    {
        map = owner;
        Object.Add<HitBox>(static box => (box.Size, box.TakesPointer) = (new(Reach, Reach, 0), true));
        decoration = new SceneObject("Decoration", Object).Add<MapDecoration>();
        decoration.Init(map.pictures);
        glow = new SceneObject("Glow", Object).Add<MapGlow>();
        coin = new("Coin", Object);
        place = coin.AddPicture("Place", null, MapOrder.Place);
        badge = coin.AddPicture("Badge", null, MapOrder.Place);
        border = coin.AddPicture("Rim", null, MapOrder.Place);
        mark = coin.AddPicture("Mark", null, MapOrder.Place);
        number = new SceneObject("Number", coin).Add<TextRenderer>(static text => (text.Order, text.Area) = (MapOrder.Number, NumberArea));
        gift = Object.AddPicture("Gift", null, MapOrder.Blocker, new(0, GiftRise));
        onPointerClickEvent.Add(_ =>
        {
            // The knock is only an extra for a shop not yet achieved, while the map can be used.
            // The click is passed on in either case.
            if (Type == NodeType.TravelSouvenirBadge && currentState != NodeState.Achieved && map.isInteractable) KnockAtShop();
            map.OnNodeClicked(levelNumber);
        });
    }

    /// <summary>Makes it another level.</summary>
    public void SetLevelData(int level)
    {
        // Must be set before the rest, because Type and the update at the end look things up by
        // it.
        levelNumber = level;
        Object.Name = $"Level {level}";
        Transform.LocalPosition = new(MapPlan.PlaceOf(level) - new Vector2(0, MapPlan.FootOf(MapPlan.ElementOf(level))), 0);
        number.Text = level.ToDelimitedString();
        decoration.SetLevel(level, map.sagaMapConfigData.decorationNodeLevelConfigData.GetValueOrDefault(level));
        UpdateActiveNodeButton();
    }

    /// <summary>Shows the level as the map has it now.</summary>
    public void UpdateActiveNodeButton()
    {
        // Comes first: the decoration, the size at rest and the glow below depend on currentState.
        UpdateVisualState(map.GetStateOf(levelNumber));
        decoration.Show(currentState is NodeState.Unlocked or NodeState.Achieved);
        // Without a duration the size is set at once, which also ends a hover size left from
        // before.
        coin.Transform.ScaleTo(SizeAtRest, 0);
        glow.Show(currentState == NodeState.Unlocked && !map.sagaMapConfigData.hasMarker);
        ShowGift();
    }

    /// <summary>Opens the gift before the player's eyes. From then on it is gone.</summary>
    public FrameTask OpenGift(Action opened) => Run(UnpackGift(opened));

    /// <summary>Opens the level before the player's eyes.</summary>
    public FrameTask PlayUnlockAnimation() => Run(Unlock());

    public override void OnPointerEnter(PointerEvent pointer) => ScaleIfPlayable(HoverScale);
    public override void OnPointerExit(PointerEvent pointer) => ScaleIfPlayable(1);

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        ScaleIfPlayable(PressedScale);
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        ScaleIfPlayable(1);
    }

    /// <summary>
    /// The pointer scales are multiplied by this, so the level to play next stays larger than the
    /// others.
    /// </summary>
    float SizeAtRest => currentState == NodeState.Unlocked ? selectedNodeScale : 1;

    /// <summary>
    /// The sound from the config replaces only the usual one; shops, challenges and decorations
    /// keep their own.
    /// </summary>
    KTRAudioHook OpenSound => Type switch
    {
        NodeType.TravelSouvenirBadge => KTRCoreAudioHooks.instance.travelSouvenirSagamapMarkerLandsShop,
        NodeType.Challenge => KTRCoreAudioHooks.instance.challengeLevelUnlockOpen,
        NodeType.Decoration => KTRCoreAudioHooks.instance.sagaMapDecorationNodeUnlock,
        _ => map.sagaMapConfigData.levelOpenSound ?? KTRCoreAudioHooks.instance.sagaMapUnlockOpen,
    };

    /// <summary>
    /// The coin shakes in its old look for 0.35 seconds, and only then do sound, new look and
    /// sparks come together.
    /// </summary>
    IEnumerator<Wait> Unlock()
    {
        coin.Transform.Shake(new(ShakeReach, 0, 0), Shakes, ShakeTime);
        yield return Wait.Seconds(ShakeTime);

        OpenSound.Play();
        UpdateVisualState(NodeState.Unlocked);
        // Starts at about 0.87 and grows to 1.15, so the coin seems to spring open.
        coin.Transform.LocalScale = new(1 / selectedNodeScale, 1 / selectedNodeScale, 1);
        coin.Transform.ScaleTo(selectedNodeScale, OpenTime, Easing.BackOut);
        PlaySparks();
        // What it brings comes out as it opens: the player waits to go on.
        if (decoration.HasPicture) decoration.Reveal();
        // Waits for the longer show of the decoration if there is one, so the task does not end
        // while it is still coming out.
        yield return Wait.Seconds(decoration.HasPicture ? MapDecoration.RevealTime : OpenTime);
    }

    /// <summary>Someone is there already.</summary>
    void KnockAtShop()
    {
        KTRAudioManager.instance.PlayNextRandomAudioHook(KTRCoreAudioHooks.instance.travelSouvenirSagamapShopTap, reshuffleOnRestart: true);
        coin.Transform.Shake(new(0, ShakeReach, 0), Shakes, ShakeTime);
    }

    /// <summary>
    /// Shows the closed gift only on the level where it waits; elsewhere the sprite is null. The
    /// colour is reset because UnpackGift leaves it transparent.
    /// </summary>
    void ShowGift()
    {
        gift.Sprite = map.sagaMapConfigData.gift is { } waiting && waiting.Level == levelNumber ? waiting.Closed : null;
        gift.Size = new(GiftSize);
        gift.Color = Color.White;
    }

    /// <summary>
    /// Needs a gift in the config, and it has to stay there until the shaking is over, when its
    /// open picture is read.
    /// </summary>
    IEnumerator<Wait> UnpackGift(Action opened)
    {
        gift.Transform.Shake(new(ShakeReach, 0, 0), Shakes, ShakeTime);
        yield return Wait.Seconds(ShakeTime);

        gift.Sprite = map.sagaMapConfigData.gift!.Open;
        gift.Transform.Pulse(1.2f, 0.12f);
        PlaySparks();
        opened();
        // Cleared only now, so that a tap made before the gift was open does not cut the view
        // short.
        map.hasSeenEnough = false;
        var end = Clock.Time + GiftTime;
        // Ends as soon as the flag is set, or after 1.4 seconds without it.
        yield return Wait.Until(() => map.hasSeenEnough || Clock.Time > end);

        new KTRGenericTweener(part => gift.Color = Color.White.WithAlpha(1 - part), new(GiftFadeTime)).Start();
        yield return Wait.Seconds(GiftFadeTime);

        // The gift leaves the config before ShowGift is called; otherwise that would show it
        // closed and opaque again.
        map.sagaMapConfigData.gift = null;
        ShowGift();
    }

    void UpdateVisualState(NodeState state)
    {
        // Stored first, since ShowBadge and PlaceName read the field and not the parameter.
        currentState = state;
        var badgeData = map.sagaMapConfigData.badgeNodeLevelConfigData.GetValueOrDefault(levelNumber);
        ShowBadge(badgeData);
        place.Sprite = map.pictures.PlaceIn(PlaceName);
        // A badge takes the place of the number, even while it is locked.
        number.Enabled = badgeData is null;
        // Dark ink is for the current level alone, unless that is a challenge; all others have
        // ivory numbers.
        number.Color = state == NodeState.Unlocked && Type != NodeType.Challenge ? Style.DarkInk : Style.Ivory;
        number.Style = Style.NumberText with
        {
            Size = levelNumber < reducedNodeFontSizeLevelStart ? defaultNodeFontSize : reducedNodeFontSize,
            Align = TextAlign.Center,
        };
    }

    // The player still has to go in.
    bool IsShopJustReached => Type == NodeType.TravelSouvenirBadge && map.isUnlockNextLevelTransitionInProgress && levelNumber == map.currentDisplayedLevel - 1;

    /// <summary>
    /// Challenges are matched before the general cases. States other than locked and unlocked,
    /// Default among them, count as won: a locked badge level gives "locked", an achieved challenge
    /// "challenge-won".
    /// </summary>
    string PlaceName => (Type, currentState) switch
    {
        (NodeType.Challenge, NodeState.Locked) => "challenge-locked",
        (NodeType.Challenge, NodeState.Unlocked) => "challenge",
        (NodeType.Challenge, _) => "challenge-won",
        (_, NodeState.Locked) => "locked",
        (_, NodeState.Unlocked) => "current",
        _ => "won",
    };

    void ShowBadge(KTREventsHubSagaMapBadgeNodeConfigData? data)
    {
        // A shop just reached keeps its locked badge while the way to the next level opens: with
        // level 8 displayed, that is a shop at level 7. The earned badge appears with the first
        // update after the transition.
        var isEarned = currentState == NodeState.Achieved && !IsShopJustReached;
        // Without badge data both sprites become null, which clears what an earlier level left on
        // this node.
        badge.Sprite = isEarned ? data?.badgeSprite : data?.badgeLockedSprite;
        badge.Color = isEarned && data is not null ? data.badgeColor : Color.White;
        border.Sprite = isEarned ? data?.borderSprite : null;
        badge.Size = border.Size = new(BadgeSize);
        // It covers that of its place.
        mark.Sprite = data is null || currentState == NodeState.Unlocked ? null : map.pictures.PlaceIn(currentState == NodeState.Locked ? "mark-locked" : "mark-won");
    }

    /// <summary>
    /// The size is relative to the one at rest: hovering gives 1.08 × 1.15 = 1.242 on the current
    /// level and 1.08 on a won one. Won levels react only if they can be replayed, and none does
    /// while the map is not interactable.
    /// </summary>
    void ScaleIfPlayable(float size)
    {
        var isPlayable = currentState == NodeState.Unlocked || currentState == NodeState.Achieved && map.sagaMapConfigData.canReplayLevels;
        if (isPlayable && map.isInteractable) coin.Transform.ScaleTo(size * SizeAtRest, HoverTime, Easing.CubeOut);
    }

    void PlaySparks()
    {
        // Made again if they are missing or were destroyed, and otherwise reused.
        if (!sparks.Exists()) sparks = AddSparks();
        sparks.Play();
    }

    Particles AddSparks()
    {
        var made = new SceneObject("Sparks", Object).AddWorldParticles(Occasions.Spark.Texture, static sparks =>
        {
            (sparks.Burst, sparks.Duration, sparks.Drag, sparks.Lifetime) = (16, 0.1f, 2, new(0.4f, 0.9f));
            (sparks.Shape, sparks.Radius, sparks.StartSpeed, sparks.StartSize) = (ParticleShape.Circle, 90, new(200, 520), new(24, 60));
        });
        made.Get<ParticleRenderer>()!.Order = MapOrder.Flying;
        return made;
    }
}
