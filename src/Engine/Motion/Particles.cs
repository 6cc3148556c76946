using System.Numerics;
using Engine.Drawing;
using Engine.Maths;
using Engine.Objects;
using Engine.Program;

namespace Engine.Motion;

/// <summary>
/// Emits small pictures that fly, fall and fade. A <see cref="ParticleRenderer"/> on the same object shows them in the
/// world, a <see cref="ParticlePicture"/> on a canvas.
/// </summary>
public sealed class Particles : Component, IEachFrame
{
    // Gravity and growth are followed in steps that are short enough for any frame rate, also when time is skipped.
    const float LongestStep = 1 / 30f;

    Particle[] particles = [];
    bool isEmitting;
    float owed, played;

    /// <summary>Particles in a second, from <see cref="Play"/> to <see cref="Stop"/>.</summary>
    public float Rate { get; set; }

    /// <summary>Seconds after which it stops by itself; 0 for never.</summary>
    public float Duration { get; set; }

    /// <summary>Seconds between <see cref="Play"/> and the first particles.</summary>
    public float Delay { get; set; }

    /// <summary>Whether it begins each time it is shown.</summary>
    public bool PlayOnEnabled { get; set; }

    /// <summary>How many come at once when it begins to play.</summary>
    public int Burst { get; set; }

    public ParticleShape Shape { get; set; }
    public Vector2 BoxSize { get; set; } = Vector2.One;
    public float Radius { get; set; } = 1;

    /// <summary>Where the particles of a burst fly, one after another, and how far compared with each other; if empty, anywhere.</summary>
    public Vector2[] Figure { get; set; } = [];

    /// <summary>The least and the most; each particle gets a value between them. Speed is in units, lifetime in seconds.</summary>
    public Vector2 StartSize { get; set; } = Vector2.One;
    public Vector2 StartSpeed { get; set; } = Vector2.One;
    public Vector2 Lifetime { get; set; } = Vector2.One;
    public Color StartColor { get; set; } = Color.White;

    /// <summary>Degrees in a second, to either side; those that turn also begin at any angle.</summary>
    public float MostSpin { get; set; }

    /// <summary>How much faster particles fall with each second, in units.</summary>
    public float Gravity { get; set; }

    /// <summary>How strongly the air brakes: of the speed, 1 leaves a third after a second, 2 a seventh.</summary>
    public float Drag { get; set; }

    /// <summary>Colours that a particle goes through in its life, evenly spaced; they multiply its own.</summary>
    public Color[] ColorOverLife { get; set; } = [];

    /// <summary>Multiplies a particle's size; time runs from 0 to 1.</summary>
    public Curve? SizeOverLife { get; set; }

    public int Count { get; private set; }

    /// <summary>Whether there are particles, or will be.</summary>
    public bool IsAlive => Count > 0 || isEmitting && (Rate > 0 || played < 0);

    /// <summary>Whether it was told to play, and neither to stop nor has ended since.</summary>
    public bool IsPlaying => isEmitting && IsAlive;

    public void Play(bool childrenToo = true)
    {
        if (childrenToo)
            foreach (var child in Object.AllInChildren<Particles>())
                if (child != this) child.Play(childrenToo: false);
        if (IsPlaying) return;

        isEmitting = true;
        (owed, played) = (0, -Delay);
        if (Delay <= 0) Emit(Burst);
    }

    /// <summary>Emits no more. What flies already lives on unless it is cleared.</summary>
    public void Stop(bool childrenToo = true, bool clear = false)
    {
        if (childrenToo)
            foreach (var child in Object.AllInChildren<Particles>(inactiveToo: true))
                if (child != this) child.Stop(childrenToo: false, clear);
        isEmitting = false;
        if (clear) Clear();
    }

    public void Clear()
    {
        Count = 0;
        Redraw.Request();
    }

    /// <summary>Emits this many now, also while it is not playing.</summary>
    public void Emit(int count)
    {
        if (count <= 0) return;

        MakeRoom(Count + count);
        for (var i = 0; i < count; i++) particles[Count++] = Begin();
        Redraw.Request();
    }

    /// <summary>Lets time pass at once. No time at all makes ready what the first burst needs.</summary>
    public void Advance(float seconds)
    {
        MakeRoom(Burst);
        for (; seconds > 0; seconds -= LongestStep) Step(MathF.Min(seconds, LongestStep));
    }

    public void EachFrame()
    {
        if (!IsAlive) return;

        Advance(Clock.Delta);
        Redraw.Request();
    }

    protected internal override void OnEnabled()
    {
        if (PlayOnEnabled) Play(childrenToo: false);
    }

    internal void Draw(Painter painter, in Matrix4x4 toWorld, Texture? texture, Material? material, Color tint)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (ref readonly var particle in particles.AsSpan(0, Count))
        {
            var life = particle.Age / particle.Lifetime;
            var half = particle.Size * (SizeOverLife?.At(life) ?? 1) / 2;
            var up = particle.Spin == 0 ? new(0, half) : Direction(particle.Spin * particle.Age + particle.Angle) * half;
            var right = new Vector2(up.Y, -up.X);
            corners[0] = Vector3.Transform(new(particle.Position - right - up, 0), toWorld);
            corners[1] = Vector3.Transform(new(particle.Position - right + up, 0), toWorld);
            corners[2] = Vector3.Transform(new(particle.Position + right + up, 0), toWorld);
            corners[3] = Vector3.Transform(new(particle.Position + right - up, 0), toWorld);
            painter.Quad(corners, new(0, 0, 1, 1), texture, material, particle.Color * ColorAt(life) * tint);
        }
    }

    void Step(float seconds)
    {
        var fall = new Vector2(0, -Gravity * seconds);
        var kept = Drag > 0 ? MathF.Exp(-Drag * seconds) : 1;
        for (var i = Count - 1; i >= 0; i--)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            // Half of the fall now and half at the end of the step is exact for a steady pull.
            particle.Position += (particle.Velocity + fall / 2) * seconds;
            particle.Velocity = particle.Velocity * kept + fall;
            if (particle.Age >= particle.Lifetime) particle = particles[--Count];
        }
        if (!isEmitting) return;

        var waited = played < 0;
        played += seconds;
        if (played < 0) return;
        if (waited) Emit(Burst);
        if (Duration > 0 && played >= Duration) isEmitting = false;
        owed += Rate * seconds;
        var due = (int)owed;
        owed -= due;
        Emit(due);
    }

    Particle Begin()
    {
        var anywhere = Direction(Dice.Next(0, MathF.Tau));
        var start = Shape switch
        {
            ParticleShape.Box => new Vector2(Dice.Next(-0.5f, 0.5f), Dice.Next(-0.5f, 0.5f)) * BoxSize,
            // The root spreads them evenly over the area.
            ParticleShape.Circle => anywhere * Radius * MathF.Sqrt(Dice.Value),
            _ => Vector2.Zero,
        };
        var away = start == Vector2.Zero ? anywhere : Vector2.Normalize(start);
        return new()
        {
            Position = start,
            Velocity = (Figure.Length > 0 ? Figure[Count % Figure.Length] : away) * Dice.Next(StartSpeed.X, StartSpeed.Y),
            Lifetime = MathF.Max(Dice.Next(Lifetime.X, Lifetime.Y), 1e-3f),
            Size = Dice.Next(StartSize.X, StartSize.Y),
            Angle = MostSpin > 0 ? Dice.Next(0, MathF.Tau) : 0,
            Spin = float.DegreesToRadians(Dice.Next(-MostSpin, MostSpin)),
            Color = StartColor,
        };
    }

    Color ColorAt(float life)
    {
        if (ColorOverLife.Length == 0) return Color.White;

        var at = Math.Clamp(life, 0, 1) * (ColorOverLife.Length - 1);
        var next = Math.Min((int)at + 1, ColorOverLife.Length - 1);
        return Color.Lerp(ColorOverLife[(int)at], ColorOverLife[next], at - (int)at);
    }

    void MakeRoom(int count)
    {
        if (count > particles.Length) Array.Resize(ref particles, Math.Max(count, particles.Length * 2));
    }

    static Vector2 Direction(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));
}
