/*
 * Sends coins from a list of origins to one destination and reports the first hit, each hit and
 * the end. StartUp fixes the number of coins and their spacing, but nothing moves until
 * ParticleUpdate is called with the time of each frame. That call first lets the coins leave that
 * are due, taking them from the pool, then moves those in the air and hands arrived ones back.
 * Shutdown ends the run when all have arrived, the time is up or the way is gone. Template and
 * destination must be set from outside beforehand.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>Lets coins fly in a bow from one place or several to another, one after the other.</summary>
public sealed class KTRProgressionParticles : Component
{
    const int MAX_PARTICLE_SOUNDS_COUNT = 7;
    const int PreparedParticles = 10;

    readonly List<KTRProgressionParticle> activeParticles = [];
    KTRPool<KTRProgressionParticle>? particlePool;

    IReadOnlyList<Transform> spawnPositions = [];
    int spawnPositionIndex, numParticlesRemaining;
    float timeForEachParticleSpawn, timeUntilNextSpawn, runningTime;
    Action? firstHitCallback, doneCallback;
    bool hasTriggeredFirstHit;
    float particleSoundSpread, particleSoundCounter;
    int particleSoundToPlay;
    KTRAudioRequest? loopingXPSoundRequest;

    public Template<KTRProgressionParticle> particleTemplate = null!;

    /// <summary>Seconds that one coin flies, and those over which they leave.</summary>
    public float particleLifetime = 0.7f, animationSpawnDuration = 0.7f;

    /// <summary>How far the bow may lead to either side, as a part of the way.</summary>
    public float travelPerpindicularOffset;

    /// <summary>0: always the most coins.</summary>
    public float experiencePointsPerParticle = 10;
    public int minParticlesCount = 1, maxParticlesCount = 20;

    /// <summary>The way and the size of a coin, over its flight from 0 to 1.</summary>
    public Curve particlePositionCurve = Curve.Linear(0, 0, 1, 1), particleScaleCurve = Curve.Linear(0, 1, 1, 1);

    /// <summary>In place of the sound of experience.</summary>
    public KTRAudioHook? hitSound;

    /// <summary>Each time a coin arrives.</summary>
    public Action? destinationHitCallback;

    public bool isAlive { get; private set; }
    public Transform? destinationTransform { get; set; }

    public void StartUp(IReadOnlyList<Transform> origins, uint expEarned, Action? onFirstHit, Action? onDone)
    {
        (spawnPositions, spawnPositionIndex) = (origins, 0);
        (firstHitCallback, doneCallback) = (onFirstHit, onDone);
        var count = CountFor(expEarned);
        numParticlesRemaining = count;
        // A single coin leaves when the last of several would.
        timeUntilNextSpawn = count > 1 ? 0 : animationSpawnDuration;
        // With 20 coins over 0.7 seconds the gap is 0.7 / 19, about 0.037 seconds: the first
        // leaves in the first update, the last at 0.7.
        timeForEachParticleSpawn = count > 1 ? animationSpawnDuration / (count - 1) : 0;
        (runningTime, hasTriggeredFirstHit) = (0, false);
        (particleSoundSpread, particleSoundCounter, particleSoundToPlay) = ((float)MAX_PARTICLE_SOUNDS_COUNT / count, 0, 0);
        isAlive = true;
    }

    public void ParticleUpdate(KTRTimeVals timeVals)
    {
        if (!isAlive) return;
        if (!HasWay())
        {
            Shutdown(cancelledEarly: true);
            return;
        }
        runningTime += timeVals.deltaGameTime;
        Spawn(timeVals.deltaGameTime);
        // The index steps back after a removal, so that the coin that moves up into the gap is not
        // skipped.
        for (var i = 0; i < activeParticles.Count; i++)
            if (Advance(activeParticles[i], timeVals.deltaGameTime)) activeParticles.RemoveAt(i--);

        var haveAllArrived = activeParticles.Count == 0 && numParticlesRemaining == 0;
        // By default the run ends after 0.7 + 0.7 seconds even with coins in the air; these go
        // back to the pool without a hit.
        if (haveAllArrived || runningTime >= particleLifetime + animationSpawnDuration) Shutdown(cancelledEarly: false);
    }

    public void Shutdown(bool cancelledEarly)
    {
        foreach (var particle in activeParticles) particlePool!.Return(particle);
        activeParticles.Clear();
        if (cancelledEarly)
        {
            // Only a cancelled run silences the loop; after a normal end it may play out, and its
            // closing sound follows.
            KTRAudioManager.instance.StopRequest(loopingXPSoundRequest, callComplete: false);
            loopingXPSoundRequest = null;
        }
        if (!isAlive) return;

        // Cleared before the callback, so that a StartUp called from there is not switched off
        // again. The check above keeps a second Shutdown from calling back twice.
        isAlive = false;
        doneCallback?.Invoke();
    }

    internal int CountFor(uint exp)
    {
        // With 10 points per coin, 75 points give 8 coins, 3 points round to 0 and are raised to
        // 1, and 900 are cut to 20.
        var wanted = experiencePointsPerParticle > 0 ? (int)MathF.Round(exp / experiencePointsPerParticle) : maxParticlesCount;
        return Math.Max(Math.Min(wanted, maxParticlesCount), minParticlesCount);
    }

    /// <summary>
    /// An empty list of origins counts as no way, so such a run ends in its first update, with the
    /// done callback but without a coin.
    /// </summary>
    bool HasWay()
    {
        foreach (var origin in spawnPositions)
            if (!origin.Exists()) return false;
        return spawnPositions.Count > 0 && destinationTransform.Exists();
    }

    void Spawn(float seconds)
    {
        timeUntilNextSpawn -= seconds;
        while (numParticlesRemaining > 0 && timeUntilNextSpawn < 0)
        {
            // It left a little before this frame.
            var particle = Fetch();
            // A coin due 0.010 seconds ago in a frame of 0.016 starts at -0.006; Advance adds the
            // whole frame right after, which makes 0.010.
            particle.ageSeconds = -timeUntilNextSpawn - seconds;
            activeParticles.Add(particle);
            timeUntilNextSpawn += timeForEachParticleSpawn;
            numParticlesRemaining--;
        }
    }

    KTRProgressionParticle Fetch()
    {
        if (particlePool is null)
        {
            // Made with the first coin, since the template is set only after this component
            // exists.
            particlePool = new(CreateParticle, release: static particle => particle.Object.Active = false);
            particlePool.Prepopulate(PreparedParticles);
        }
        var particle = particlePool.Fetch();
        particle.Object.Active = true;
        particle.Rect.LocalScale = Vector3.Zero;
        particle.positionCurve = PlanFlight(spawnPositions[spawnPositionIndex++ % spawnPositions.Count]);
        return particle;
    }

    KTRProgressionParticle CreateParticle()
    {
        var particle = particleTemplate.Copy(Object);
        particle.Object.Active = false;
        return particle;
    }

    KTRBezierCurve PlanFlight(Transform origin)
    {
        var (start, end) = (FlatPlaceOf(origin), FlatPlaceOf(destinationTransform!));
        var way = end - start;
        // The way turned by a right angle, equally long: (100, 200) gives (200, -100). A draw of
        // 0.5 then moves the middle point from (50, 100) to (150, 50).
        var aside = new Vector3(way.Y, -way.X, 0);
        return new(start, (start + end) / 2 + aside * Dice.Next(-travelPerpindicularOffset, travelPerpindicularOffset), end);
    }

    Vector3 FlatPlaceOf(Transform place) => Transform.ToLocal(place.Position) with { Z = 0 };

    /// <summary>True when it has arrived.</summary>
    bool Advance(KTRProgressionParticle particle, float seconds)
    {
        particle.ageSeconds += seconds;
        var way = particlePositionCurve.At(particle.ageSeconds / particleLifetime);
        if (way < 1)
        {
            particle.Rect.LocalPosition = particle.positionCurve[way];
            particle.Rect.LocalScale = new Vector3(new Vector2(particleScaleCurve.At(way)), 1);
            return false;
        }
        if (!hasTriggeredFirstHit) HandleFirstHit();
        destinationHitCallback?.Invoke();
        PlayHitSound();
        particlePool!.Return(particle);
        return true;
    }

    void HandleFirstHit()
    {
        hasTriggeredFirstHit = true;
        firstHitCallback?.Invoke();
        var hooks = KTRCoreAudioHooks.instance;
        if (hitSound is not null || !hooks.shouldProgressionBarXpAddedLoop || hooks.progressionBarXpAdded.clip is not { Length: > 0 } clip) return;

        // For 0.7 seconds of coins, a clip of 0.25 seconds plays 3 times, as 2.8 rounds up.
        var times = Math.Max(1, (int)MathF.Round(animationSpawnDuration / clip.Length));
        loopingXPSoundRequest = hooks.progressionBarXpAdded.Play(() =>
        {
            loopingXPSoundRequest = null;
            hooks.progressionBarXpAddDone.Play();
        }, numTimesToPlay: times);
    }

    // Of many coins only some are heard, evenly spread.
    void PlayHitSound()
    {
        var hooks = KTRCoreAudioHooks.instance;
        if (hitSound is null && hooks.shouldProgressionBarXpAddedLoop) return;

        // With 20 coins the counter grows by 7 / 20 = 0.35 for each, and a sound is due when it
        // reaches the next whole number: at coins 1, 4, 7, 10, 13, 16 and 19. Up to 7 coins are
        // each heard.
        if (particleSoundCounter >= particleSoundToPlay)
        {
            (hitSound ?? hooks.progressionBarXpAdded).Play();
            particleSoundToPlay++;
        }
        particleSoundCounter += particleSoundSpread;
    }
}
