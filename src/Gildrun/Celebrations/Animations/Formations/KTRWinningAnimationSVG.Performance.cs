/*
 * Plays what a drawing made of cards does between arriving and leaving. DoPerformanceAnimation has
 * to run before DoPerformanceUpdate: it notes where the figure stands, resets the wave count, and
 * starts the throb or the reassembly, which need no further steps. DoPerformanceUpdate drives the
 * other kinds from the share of the time that has passed, either by moving nodeHierarchy as a
 * whole or by starting waves that run card by card on place.destination.
 */
using Gildrun.Services;

namespace Gildrun.Celebrations;

// What the finished drawing does.
public sealed partial class KTRWinningAnimationSVG
{
    public enum PerformanceType
    {
        /// <summary>
        /// IsWave tests a range, so the four WAVE values must stay next to each other, from
        /// WAVE_SCALE to WAVE_FLIP_3D.
        /// </summary>
        THROB, WAVE_SCALE, WAVE_ROTATE, WAVE_FLIP, WAVE_FLIP_3D, TRAVEL_SPIRAL, TRAVEL_BOUNCE, REASSEMBLE, TILT, SWING,
    }

    /// <summary>In which order a wave reaches the cards.</summary>
    public enum WaveScanType { SCAN_HORIZONTAL, SCAN_VERTICAL, SCAN_ORDERING }

    // As often as this in the usual time, less often when there is less.
    const int DEFAULT_NUM_WAVES = 3;
    const int Swings = 3;
    /// <summary>
    /// Half waves of a sine: the drawing leans to one side, then to the other, and a whole number
    /// of them ends upright.
    /// </summary>
    const int Tilts = 4;

    const float ThrobTime = 1.25f, ThrobScale = 1.225f;
    const float WaveTime = 0.8f, FlipTime = 0.4f, WaveScale = 1.5f;
    /// <summary>
    /// The cards fly home in the first four fifths of the time, and the drawing stands complete for
    /// the rest.
    /// </summary>
    const float ReassemblyShare = 0.8f;

    // In radians over the usual time.
    const float SpiralTurn = 30;

    // A second, in each direction.
    const float TravelSpeed = 400;

    // In degrees.
    const float MostTilt = 20;

    readonly PerformanceType performanceType = Dice.Any<PerformanceType>();
    readonly WaveScanType waveScanType = Dice.Any<WaveScanType>();
    readonly bool flipOrientation = IsHeads(), spiralClockwise = IsHeads();
    bool reverseWaveScan = IsHeads();
    Vector2 travelDirection = new(IsHeads() ? 1 : -1, IsHeads() ? 1 : -1);
    Vector3 hierarchyStartPosition;
    int wavesDone;

    bool IsWave => performanceType is >= PerformanceType.WAVE_SCALE and <= PerformanceType.WAVE_FLIP_3D;

    protected override void DoPerformanceAnimation()
    {
        (hierarchyStartPosition, wavesDone, isScattered) = (nodeHierarchy.Transform.LocalPosition, 0, false);
        // isScattered is already false here; were it still true, AnimateCardToDestination would
        // send the cards to random points again.
        if (performanceType == PerformanceType.REASSEMBLE)
            foreach (var place in cardDestinations) AnimateCardToDestination(place, ReassemblyShare * availablePerformanceDuration, 0);
        if (performanceType != PerformanceType.THROB) return;

        // It is at rest again when the time is up.
        var pulse = availablePerformanceDuration == performanceDuration ? ThrobTime
            : availablePerformanceDuration / MathF.Max(1, MathF.Round(availablePerformanceDuration / ThrobTime));
        // One way takes half a pulse. When the time is cut to 3 seconds, 3 / 1.25 rounds to 2
        // pulses of 1.5 seconds, and each way takes 0.75.
        var throb = new TweenTiming(pulse / 2, Easing: Easing.SineOut, Style: PlayStyle.PingPong);
        foreach (var place in cardDestinations) Run(new KTRScaleTweener(place.scale, place.scale * ThrobScale, place.destination, throb));
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        var progress = elapsedPerformanceTime / availablePerformanceDuration;
        var figure = nodeHierarchy.Transform;
        if (IsWave)
        {
            // Three waves start at a progress of 0, 1/3 and 2/3. The spread is the period less
            // WaveTime, so the last card is through before the next wave: in 6 seconds, 2 - 0.8 =
            // 1.2.
            if (progress * Times(DEFAULT_NUM_WAVES) >= wavesDone) DoWave(availablePerformanceDuration / Times(DEFAULT_NUM_WAVES) - WaveTime);
        }
        else if (performanceType == PerformanceType.SWING)
        {
            // The remainder starts each turn anew at 0, and since 360 degrees looks like 0, the
            // jump can't be seen.
            var turn = KTRTweenerBase.EaseValue(Easing.QuarticInOut, progress * Times(Swings) % 1);
            figure.LocalRotation = Angles.About(Vector3.UnitZ, 360 * turn);
        }
        else if (performanceType == PerformanceType.TILT) Tilt(figure, MostTilt * MathF.Sin(MathF.PI * progress * Times(Tilts)));
        else if (performanceType == PerformanceType.TRAVEL_SPIRAL) Spiral(figure, progress);
        else if (performanceType == PerformanceType.TRAVEL_BOUNCE) Travel(figure, deltaTime);
    }

    /// <summary>How often something happens that happens so often in the usual time.</summary>
    int Times(int usual) => Math.Max(1, (int)MathF.Round(usual * availablePerformanceDuration / performanceDuration));

    /// <param name="spread">Between the first card and the last one, in seconds.</param>
    void DoWave(float spread)
    {
        wavesDone++;
        // Turned before it is used, so that waves go to and fro, and the delays here and the turn
        // in Move follow the same direction.
        reverseWaveScan = !reverseWaveScan;
        // By ordering, the range is that of the whole list of cards, so index 13 of 52 has part
        // 0.25. By position, it is found from the places.
        var (lowest, highest) = waveScanType == WaveScanType.SCAN_ORDERING ? (0f, cards.Count) : (float.MaxValue, float.MinValue);
        for (var i = 0; i < cardDestinations.Count; i++) (lowest, highest) = (MathF.Min(lowest, WavePlace(i)), MathF.Max(highest, WavePlace(i)));
        for (var i = 0; i < cardDestinations.Count; i++)
        {
            // All may lie in one line.
            var part = highest > lowest ? (WavePlace(i) - lowest) / (highest - lowest) : 0;
            // Part 0.25 of a spread of 2 seconds waits 0.5 seconds, or 1.5 in reverse. A negative
            // spread counts as 0, and the cards move all at once.
            Move(cardDestinations[i], MathF.Max(0, spread) * (reverseWaveScan ? 1 - part : part));
        }
    }

    float WavePlace(int index) => waveScanType switch
    {
        WaveScanType.SCAN_HORIZONTAL => cardDestinations[index].position.X,
        WaveScanType.SCAN_VERTICAL => cardDestinations[index].position.Y,
        _ => index,
    };

    void Move(KTRWinningAnimationCardDestination place, float delay)
    {
        // Angles are needed for the full turns: as rotations, their start and end would be the
        // same.
        var (scale, angles) = (place.scale, Angles.FromRotation(place.rotation));
        var thereAndBack = new TweenTiming(WaveTime / 2, delay, Style: PlayStyle.PingPongOnce);
        var fullTurn = performanceType == PerformanceType.WAVE_ROTATE ? new(0, 0, reverseWaveScan ? -360 : 360)
            : flipOrientation ? new(360, 0, 0) : new Vector3(0, 360, 0);
        Run(performanceType switch
        {
            PerformanceType.WAVE_SCALE => new KTRScaleTweener(scale, scale * WaveScale, place.destination, thereAndBack),
            PerformanceType.WAVE_FLIP =>
                new KTRScaleTweener(scale, flipOrientation ? scale with { X = 0 } : scale with { Y = 0 }, place.destination, thereAndBack),
            PerformanceType.WAVE_FLIP_3D => new KTRRotationTweener(angles, angles + fullTurn, place.destination, new(FlipTime, delay)),
            _ => new KTRRotationTweener(angles, angles + fullTurn, place.destination, new(WaveTime, delay)),
        });
    }

    /// <summary>Like a tree in the wind, about a point as far below the drawing's middle as the drawing is high.</summary>
    void Tilt(Transform figure, float angle)
    {
        // Rotation and position belong together, as they keep the foot of the trunk still. With a
        // height of 100 and 20 degrees, the middle moves about 34 sideways and 6 down.
        figure.LocalRotation = Angles.About(Vector3.UnitZ, angle);
        var trunk = new Vector3(0, hierarchyBounds.Size.Y, 0);
        figure.LocalPosition = hierarchyStartPosition - trunk + Vector3.Transform(trunk, figure.LocalRotation);
    }

    /// <summary>Out of its place and back to it.</summary>
    void Spiral(Transform figure, float progress)
    {
        // In the usual time this is nearly five rounds; a shorter time gets fewer of them, at the
        // same speed.
        var angle = progress * SpiralTurn * availablePerformanceDuration / performanceDuration * (spiralClockwise ? 1 : -1);
        // Zero at both ends and largest halfway, at half the shorter side.
        var radius = MathF.Min(playfieldRect.Width, playfieldRect.Height) * MathF.Min(progress, 1 - progress);
        figure.LocalPosition = hierarchyStartPosition + radius * new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0);
    }

    /// <summary>Straight on, and back from the edges, beyond which a quarter of the drawing may reach.</summary>
    void Travel(Transform figure, float deltaTime)
    {
        var at = Flat(figure.Position) + travelDirection * TravelSpeed * unit * deltaTime;
        // Half of the drawing lies on each side of its middle. If it is 400 wide, the middle turns
        // 100 before the edge, and 100 reach beyond it.
        var inset = Flat(hierarchyBounds.Size) / 4;
        var room = new Rect(playfieldRect.Min + inset, playfieldRect.Size - 2 * inset);
        // The edge decides the sign. Merely reversing it would send a figure that is still outside
        // a frame later out again.
        if (at.X < room.Left || at.X > room.Right) travelDirection.X = at.X < room.Left ? 1 : -1;
        if (at.Y < room.Bottom || at.Y > room.Top) travelDirection.Y = at.Y < room.Bottom ? 1 : -1;
        figure.Position = new(at, figure.Position.Z);
    }

    static bool IsHeads() => Dice.Value < 0.5f;
}
