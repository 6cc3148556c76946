using Engine.Input;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.CardGame;

/// <summary>Turns what the pointer does to the table into taps on cards and piles, and into dragged cards. The game says what they mean.</summary>
public abstract class KTRTouchInputManager : KTRSingletonManagerBehaviour<KTRTouchInputManager>, IAppListener
{
    /// <summary>How many inches a tap may stray. Beyond them it is a drag.</summary>
    const float DRAG_TAP_DIST_THRESHOLD = 15 / 163f;

    protected readonly record struct KTRCardStackIntersection(KTRCardStack cardStack, float area);

    readonly List<KTRCardStackIntersection> overlappingStacks = [];
    readonly List<KTRCard> cardsHitByTouch = [];
    HitBox[] boxesHitByTouch = new HitBox[10];

    KTRTouchCardGroup? touchingCardGroup;
    KTRCardStack? touchingEmptyStack;
    KTRCard? currTouchStartCardHit;
    Vector2 currTouchStartPos;
    Vector3 lastWorldTouchPos;
    bool wasTouchDownLastFrame, isCurrTouchADrag, isTouchValid;

    /// <summary>Where on the table and when the last touch began.</summary>
    protected Vector2 touchStartPlace { get; private set; }
    protected double touchStartTime { get; private set; }

    public bool IsTouchingCardGroup() => touchingCardGroup is not null;
    public bool IsDraggingCardGroup() => IsTouchingCardGroup() && isCurrTouchADrag;

    public override void DoFirstUpdate() => KTRUIManager.instance.onScreenSizeChanged.Subscribe(_ => CancelTouchingCardGroup());

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        var screen = Pointer.Position;
        var world = Game.gameCamera.ScreenToWorld(screen);
        // A quick click may be over within one frame.
        var isDown = (Pointer.Button.IsHeld || Pointer.Button.WasPressed) && !KTRAdManager.instance.ShouldIgnoreInputBelowAd();
        if (isDown && !wasTouchDownLastFrame) TouchStarted(screen, world);
        // Also in the frame in which it ends: a quick drag may be over by then.
        if (isDown || wasTouchDownLastFrame) TouchHappening(screen, world);
        if (!isDown && wasTouchDownLastFrame) TouchEnded(screen, world);
        if (!isDown) OnNoTouch();
        wasTouchDownLastFrame = isDown;
    }

    /// <summary>Lets go of the cards. Dragged ones are back in their pile at once.</summary>
    public void CancelTouchingCardGroup()
    {
        if (touchingCardGroup is { } group && isCurrTouchADrag)
            foreach (var card in group.cards) card.Transform.LocalPosition = card.myStack!.GetPositionForCard(card);
        touchingCardGroup = null;
    }

    void IAppListener.OnFocus(bool focused)
    {
        if (!focused) CancelTouchingCardGroup();
    }

    protected abstract KTRGameLogic Logic { get; }

    /// <summary>Which of the cards under the touch is meant, the nearest being the first.</summary>
    protected abstract KTRCard? GetCardHit(Vector2 touchWorldCoord, IReadOnlyList<KTRCard> cards);

    /// <summary>Whether a touch is meant for a card that has just left, and must not take what lay below.</summary>
    protected abstract bool IsTouchLate(Vector2 touchWorldCoord);

    protected abstract void OnCardsTapped(KTRTouchCardGroup group);
    protected abstract void OnEmptyStackTapped(KTRCardStack stack);
    protected abstract void OnCardsDragMoved(KTRTouchCardGroup group);
    protected abstract void OnCardsDragEnded(KTRTouchCardGroup group);
    protected abstract void OnNoTouch();

    protected virtual void OnCardsDragStarted(KTRTouchCardGroup group)
    {
        foreach (var card in group.cards) card.CancelAllAnimations(callOnComplete: true);
    }

    protected virtual bool CanCardsBeMoved(KTRTouchCardGroup group) => !group.cards.Exists(static card => card.IsMoving());

    /// <summary>All piles but its own on which the group lies, most of it first. The list is used anew in each frame.</summary>
    protected List<KTRCardStackIntersection> GetOverlappingCardStacksList(KTRTouchCardGroup group)
    {
        var covered = group.GetHitRect();
        overlappingStacks.Clear();
        foreach (var stack in Logic.playfieldBase.allStacks)
        {
            var common = stack.GetHitRect().Overlap(covered);
            if (stack != group.sourceStack && common is { Width: > 0, Height: > 0 }) overlappingStacks.Add(new(stack, common.Width * common.Height));
        }
        overlappingStacks.Sort(static (a, b) => b.area.CompareTo(a.area));
        return overlappingStacks;
    }

    protected static void MoveCardGroupBack(KTRTouchCardGroup group)
    {
        foreach (var card in group.cards)
        {
            var target = card.myStack!.GetPositionForCard(card);
            card.Transform.MoveTo(target with { Z = card.Transform.LocalPosition.Z }, Game.cardDragTweeningDuration, Game.cardDragTweeningMethod,
                then: () => card.Transform.LocalPosition = target);
        }
    }

    static KTRGameManagerBase Game => KTRGameManagerBase.instance;

    void TouchStarted(Vector2 screen, Vector3 world)
    {
        currTouchStartPos = screen;
        (touchingCardGroup, touchingEmptyStack, currTouchStartCardHit) = (null, null, null);
        (isCurrTouchADrag, isTouchValid) = (false, true);
        var isOnControl = EventSystem.Current.OrNull()?.Hovered is not null;
        var place = new Vector2(world.X, world.Y);
        (touchStartPlace, touchStartTime) = (place, Clock.Time);
        if (Logic.CanCardsBeTouchedRightNow() && !isOnControl && !IsTouchLate(place)) PickUp(screen, place);
        Logic.OnTouchStarted(world);
    }

    void PickUp(Vector2 screen, Vector2 world)
    {
        currTouchStartCardHit = GetCardHitByTouch(screen, world);
        if (currTouchStartCardHit.OrNull() is { myStack: { } stack } card)
        {
            touchingCardGroup = stack.type == KTRCardStack.StackType.WASTE ? new(stack.GetTopCard()!) : new(stack.cards.Skip(stack.GetCardIndex(card)));
            isTouchValid = CanCardsBeMoved(touchingCardGroup);
        }
        else touchingEmptyStack = Array.Find(Logic.playfieldBase.allStacks, stack => stack.GetHitRect().Contains(world));
    }

    void TouchHappening(Vector2 screen, Vector3 world)
    {
        if (isTouchValid && touchingCardGroup is { } group) Drag(group, screen, world);
        KTRAdManager.instance.OnTouchCheckCancelAdShowing();
        Logic.OnTouch(world);
        lastWorldTouchPos = world;
    }

    void Drag(KTRTouchCardGroup group, Vector2 screen, Vector3 world)
    {
        if (!isCurrTouchADrag)
        {
            var way = screen - currTouchStartPos;
            if (KTRUtil.GetScreenVectorLengthInches(way.X, way.Y) <= DRAG_TAP_DIST_THRESHOLD) return;

            isTouchValid = isCurrTouchADrag = group.sourceStack!.CanRemove(group);
            if (!isCurrTouchADrag) return;

            group.SetDragPositions(lastWorldTouchPos);
            OnCardsDragStarted(group);
            Logic.BringCardGroupToFront(group);
        }
        group.MoveDraggedCards(world);
        OnCardsDragMoved(group);
    }

    void TouchEnded(Vector2 screen, Vector3 world)
    {
        var (group, stack) = (touchingCardGroup, touchingEmptyStack);
        (touchingCardGroup, touchingEmptyStack) = (null, null);
        if (!isTouchValid) return;

        var place = new Vector2(world.X, world.Y);
        if (group is not null)
        {
            if (isCurrTouchADrag) OnCardsDragEnded(group);
            else if (GetCardHitByTouch(screen, place) == currTouchStartCardHit) OnCardsTapped(group);
        }
        else if (stack.Exists() && stack.GetHitRect().Contains(place)) OnEmptyStackTapped(stack);
        Logic.OnTouchEnded(world);
    }

    KTRCard? GetCardHitByTouch(Vector2 screen, Vector2 world)
    {
        int count;
        // A full buffer may have missed some.
        while ((count = HitBox.FindAt(screen, Game.gameCamera, boxesHitByTouch)) == boxesHitByTouch.Length)
            boxesHitByTouch = new HitBox[2 * count];

        cardsHitByTouch.Clear();
        foreach (var box in boxesHitByTouch.AsSpan(0, count))
            if (box.Get<KTRCard>() is { } card && card.IsTouchable()) cardsHitByTouch.Add(card);
        // What is merely near counts only where no card is.
        if (cardsHitByTouch.Exists(card => card.GetHitRect().Contains(world))) cardsHitByTouch.RemoveAll(card => !card.GetHitRect().Contains(world));
        cardsHitByTouch.Sort(static (a, b) => a.Transform.Position.Z.CompareTo(b.Transform.Position.Z));
        return GetCardHit(world, cardsHitByTouch);
    }
}
