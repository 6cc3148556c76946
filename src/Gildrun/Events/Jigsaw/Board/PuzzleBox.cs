/*
 * Holds the gift that stands for the player's won pieces, and plays its arrival. Come starts three
 * things that must keep time with each other: a clip for size and angle, a tween for the way, and
 * sounds. Rest ends them all, either as the tween's last step or when called earlier to cut the
 * arrival short. The field for the tween doubles as the state: while it is set, the box is coming.
 * Just the gift moves; the object that carries the component and the badge stays in its place.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>The box in which won pieces wait. With a new week it comes as a gift, to the middle of the window first.</summary>
public sealed class PuzzleBox : Component
{
    const float Size = 300;
    /// <summary>
    /// In seconds, from counts of sixtieths: the shaking lasts 160 / 60 = 2.67, the way 0.47, so
    /// the box lands at 3.13, before the clip's own end at 3.77.
    /// </summary>
    const float ShakeEnds = 160 / 60f, MoveTime = 28 / 60f, ClipTime = 226 / 60f;
    const float BounceSize = 1.3f, BounceTime = 0.1f;

    /// <summary>
    /// The size falls from 2 to 1 between ShakeEnds and ShakeEnds + MoveTime, just while the tween
    /// in Come moves the gift; change these times together.
    /// </summary>
    static readonly Clip coming = new Clip("PuzzleBoxAnimation", ClipTime)
        .Scale("", new Curve(new CurveKey(0, 0), new(0.35f, 2.3f), new(0.55f, 2), new(ShakeEnds, 2), new(ShakeEnds + MoveTime, 1), new(ClipTime, 1)))
        .Turn("", Curve.Through((0, 0), (0.9f, 0), (1, 9), (1.15f, -9), (1.3f, 7), (1.45f, 0), (1.9f, 0), (2, 11), (2.15f, -11), (2.3f, 8), (2.45f, 0), (ClipTime, 0)));

    readonly List<KTRAudioRequest?> puzzleBoxSounds = [];
    Picture gift = null!;
    ClipPlayer player = null!;
    KTRTweenerBase? way;

    public KTRTMPButton puzzleBoxButton { get; private set; } = null!;
    public bool IsComing => way is not null;

    public static PuzzleBox AddTo(SceneObject parent) => parent.AddElement("Box", static made =>
    {
        made.TakeSize(Size, Size);
        made.Add<PuzzleBox>(box =>
        {
            box.gift = made.AddPicture(Occasions.GiftClosed, Size, Size);
            box.gift.Rect.SetAnchor(AnchorPreset.MiddleCenter);
            box.gift.TakesHits = true;
            box.player = box.gift.Object.Add<ClipPlayer>(static player => player.PlayOnEnabled = false);
            box.puzzleBoxButton = box.gift.Object.Add<KTRTMPButton>(button => (button.Target, button.Colors, button.CanBeSelected) = (box.gift, StateColors.Default, false));
        });
    }).Get<PuzzleBox>()!;

    /// <summary>Shows how many pieces are in it.</summary>
    public void SetAwardedPiecesNotifications(int count)
    {
        if (count > 0) KTRBadge.Attach(Object).SetContent(count.ToString());
        else KTRBadge.Remove(Object);
    }

    /// <summary>Pieces can jump out of an open one.</summary>
    public void SetOpen(bool isOpen) => gift.Sprite = isOpen ? Occasions.GiftOpen : Occasions.GiftClosed;

    public void Bounce() => gift.Transform.Pulse(BounceSize, BounceTime);

    /// <summary>It appears, shakes and goes to its place.</summary>
    public void Come()
    {
        var sounds = KTRCoreAudioHooks.instance;
        puzzleBoxSounds.AddRange([sounds.puzzleBoxAppears.Play(), sounds.puzzleBoxMovesDownToBottomRight.Play(delay: ShakeEnds), sounds.puzzleBoxLands.Play(delay: ShakeEnds + MoveTime)]);
        player.Add(coming);
        player.Play(coming.Name);
        // The root's position is turned into this component's space, as the gift's place is local
        // to it and zero there means home.
        var middle = Transform.ToLocal(KTRUIManager.instance.uiRoot.Position);
        gift.Transform.LocalPosition = middle;
        way = gift.Transform.MoveTo(Vector3.Zero, MoveTime, Easing.QuadInOut, ShakeEnds, then: Rest);
    }

    /// <summary>It stands in its place.</summary>
    public void Rest()
    {
        // Without a tween the box is already at rest, so further calls do nothing.
        if (way is null) return;

        var running = way;
        // Cleared before the tween is removed, so that IsComing is already false and a nested Rest
        // would return at once.
        way = null;
        running.Remove();
        player.Stop();
        // Stopped in the middle of a shake, the gift could stay tilted or enlarged; the clip's end
        // has size 1 and angle 0.
        player.Pose(coming, 1);
        gift.Transform.LocalPosition = Vector3.Zero;
        foreach (var sound in puzzleBoxSounds) KTRAudioManager.instance.StopRequest(sound, callComplete: false);
        puzzleBoxSounds.Clear();
    }
}
