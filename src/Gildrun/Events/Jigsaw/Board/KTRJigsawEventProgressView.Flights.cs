/*
 * Animates the pieces of the jigsaw and the sparks around them. FlyToHoldingArea, FlyToBoard and
 * WigglePuzzlePieces each hand Fly a function from progress, 0 to 1, to a pose; Fly makes a
 * tweener of it and keeps it in flights until its cleanup. The flights read their targets from the
 * slots and the fitted areas, so both must be up to date before one starts. EndFlights brings them
 * to their last pose and runs their landing callbacks, so counters and poses come out as after a
 * full flight.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

// Pieces on their way. Where they go is settled before: a flight only shows it, and can be ended at any moment.
public sealed partial class KTRJigsawEventProgressView
{
    const float FLYING_PUZZLE_DURATION_TO_HOLDING = 0.4f, FLYING_PUZZLE_TO_BOARD_DURATION = 0.3f;
    const float ROTATION_ANGLE_TO_HOLDING = -180;
    const float WiggleTime = 0.3f, WiggleAngle = 10;
    const float FlightHeight = 20;
    const int SparksOfPiece = 14, SparksOfPicture = 90;

    // Of the size that it will have: it jumps towards the player.
    static readonly Curve jump = new(new CurveKey(0, 0.5f), new(0.3f, 1.5f), new(1, 1));
    static readonly Curve wiggling = Curve.Through((0, 0), (0.25f, 1), (0.5f, -0.8f), (0.75f, 0.5f), (1, 0));

    readonly List<KTRTweenerBase> flights = [];
    Particles sparks = null!;

    /// <summary>
    /// Flights that still wait for their delay count, and so do wiggles.
    /// </summary>
    public bool IsFlying => flights.Count > 0;

    /// <summary>Pieces of the picture that can't be seen in their places yet.</summary>
    public int FlyingToBoard { get; private set; }

    /// <summary>Out of the box, to its place beside the board.</summary>
    /// <param name="launched">When its turn comes.</param>
    public void FlyToHoldingArea(int slot, Vector2 box, float delay, Action launched, Action landed)
    {
        // The slot must hold its piece by now, so the week fills the slots before the flights are
        // made.
        var (piece, target) = (GetPieceObject(jigsawInstance.holdingAreaPieces[slot]), GetHoldingAreaTargetPose(slot));
        piece.SetInteractable(true);
        Fly(piece, FLYING_PUZZLE_DURATION_TO_HOLDING, delay, launched, part => new(
            Vector2.Lerp(box, target.Place, part), target.Size * jump.At(part), float.Lerp(ROTATION_ANGLE_TO_HOLDING, target.Angle, part)), landed);
    }

    /// <summary>To its place in the picture, from where it lies or out of the box.</summary>
    public void FlyToBoard(int piece, Vector2? box = null, float delay = 0, Action? launched = null, Action? landed = null)
    {
        var (flying, target) = (GetPieceObject(piece), CurrentView.GetPuzzleTargetPose(piece));
        // IEEERemainder brings the angle between -180 and 180: a piece at 349 degrees starts from
        // -11 and turns back the short way.
        var (place, size, angle) = (flying.Transform.LocalPosition, flying.Transform.LocalScale.X, MathF.IEEERemainder(flying.Transform.LocalAngles.Z, 360));
        // Out of the box a piece grows from size 0 without turning; otherwise it starts from the
        // pose in which it is seen now.
        var start = box is { } from ? new PiecePose(from, 0, 0) : new(new(place.X, place.Y), size, angle);
        flying.SetInteractable(false);
        // Raised here and lowered first on landing, so landed already sees the count without this
        // piece.
        FlyingToBoard++;
        // The way slows towards its end: at half the time part * (2 - part) is 0.75, while size
        // and angle change evenly.
        Fly(flying, FLYING_PUZZLE_TO_BOARD_DURATION, delay, launched, part => new(
            Vector2.Lerp(start.Place, target.Place, part * (2 - part)), float.Lerp(start.Size, target.Size, part), start.Angle * (1 - part)), () =>
        {
            FlyingToBoard--;
            flying.Lift(false);
            target.Apply(flying.Transform);
            PlayPiecePlacedEffect(target);
            landed?.Invoke();
        });
    }

    /// <summary>Loose pieces call for attention.</summary>
    public void WigglePuzzlePieces()
    {
        for (var slot = 0; slot < slotOffsets.Length; slot++)
        {
            var piece = jigsawInstance.holdingAreaPieces[slot];
            if (piece == KTRJigsawEventInstance.NoPiece) continue;

            // Side is -1 or 1, the way a piece turns first. From a rest of -11 with side 1 it
            // reaches -1 after a quarter of the time; the curve ends at 0, so it comes back to
            // rest.
            var (rest, side) = (GetHoldingAreaTargetPose(slot), Random.Shared.Next(2) * 2 - 1);
            Fly(GetPieceObject(piece), WiggleTime, 0, null, part => rest with { Angle = rest.Angle + side * WiggleAngle * wiggling.At(part) });
        }
    }

    /// <summary>The picture is finished.</summary>
    public void PlayPuzzleCompletedEffect() => Sparkle(puzzleAreaRect.Center, puzzleAreaRect.Size, SparksOfPicture);

    /// <summary>All have arrived.</summary>
    public void EndFlights() => ClearFlights(haveArrived: true);

    void ClearFlights(bool haveArrived)
    {
        // The cleanup handlers take flights out of the list, so the loop goes over a copy.
        var ended = flights.ToArray();
        // First: some lead on to others.
        flights.Clear();
        foreach (var flight in ended) flight.Remove(tweenValueToEnd: haveArrived, callOnComplete: haveArrived);
    }

    /// <summary>
    /// Way must give the resting pose at 1, since there the piece also drops from its flight height
    /// to 0.
    /// </summary>
    void Fly(KTRJigsawWorldSpaceButton2D piece, float seconds, float delay, Action? launched, Func<float, PiecePose> way, Action? landed = null)
    {
        var flight = new KTRGenericTweener(part => way(part).Apply(piece.Transform, part < 1 ? FlightHeight : 0), new(seconds, delay, OnComplete: landed));
        flight.onTweenBegan += () =>
        {
            piece.Object.Active = true;
            piece.Lift(true);
            launched?.Invoke();
        };
        flight.onTweenCleanup += _ => flights.Remove(flight);
        // A piece that waits for its turn is hidden until its tween begins.
        piece.Object.Active = delay <= 0;
        flights.Add(flight);
        flight.Start();
    }

    /// <summary>
    /// Needs puzzleContainer, so OnCreated makes that first.
    /// </summary>
    void AddSparks() => sparks = new SceneObject("Sparks", puzzleContainer).AddWorldParticles(Occasions.Spark.Texture, static sparks =>
        (sparks.Shape, sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (ParticleShape.Box, new(40, 110), new(100, 500), new(0.4f, 0.9f)));

    void PlayPiecePlacedEffect(PiecePose place) => Sparkle(place.Place, new(place.Size), SparksOfPiece);

    void Sparkle(Vector2 middle, Vector2 area, int count)
    {
        if (KTRUserSettings.Current.isReducedAnimationsEnabled) return;

        // Depth grows away from the camera, so the negative height puts the sparks in front of the
        // pieces at rest.
        sparks.Transform.LocalPosition = new(middle, -FlightHeight);
        sparks.BoxSize = area;
        sparks.Emit(count);
    }
}
