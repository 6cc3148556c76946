using System.Numerics;
using Engine.Maths;
using Engine.Objects;
using Engine.Program;

namespace Engine.Drawing;

/// <summary>A program with the values it draws with. A change shows on everything that uses the material.</summary>
public sealed class Material : EngineObject
{
    static readonly List<string> names = [];

    public static readonly int ColorId = Id("_Color");

    readonly Dictionary<int, Vector4> numbers = [];

    public Material(ShaderProgram program)
    {
        Program = program;
        numbers[ColorId] = Vector4.One;
        foreach (var (id, atRest) in program.Values) numbers[id] = atRest.ToVector();
    }

    /// <summary>The number that stands for the name of a value, in all materials.</summary>
    public static int Id(string name)
    {
        var known = names.IndexOf(name);
        if (known >= 0) return known;

        names.Add(name);
        return names.Count - 1;
    }

    public ShaderProgram Program { get; }

    /// <summary>Multiplies whatever is drawn.</summary>
    public Color Color
    {
        get => GetColor(ColorId);
        set => Set(ColorId, value);
    }

    /// <summary>The main texture. Null leaves the choice to the user of the material, as does one that was destroyed.</summary>
    public Texture? Texture
    {
        get => field.OrNull();
        set
        {
            field = value;
            Redraw.Request();
        }
    }

    /// <summary>Added to all texture coordinates, after the scale.</summary>
    public Vector2 Offset
    {
        get;
        set
        {
            field = value;
            Redraw.Request();
        }
    }

    /// <summary>Multiplies all texture coordinates.</summary>
    public Vector2 Scale
    {
        get;
        set
        {
            field = value;
            Redraw.Request();
        }
    } = Vector2.One;

    public float GetFloat(int id) => numbers.GetValueOrDefault(id).X;
    public Color GetColor(int id) => Color.FromVector(numbers.GetValueOrDefault(id));

    public void Set(int id, float value) => Set(id, new Vector4(value, 0, 0, 0));
    public void Set(int id, Color value) => Set(id, value.ToVector());

    public void Set(int id, Vector4 value)
    {
        if (numbers.TryGetValue(id, out var old) && old == value) return;

        numbers[id] = value;
        Redraw.Request();
    }

    public void Set(string name, float value) => Set(Id(name), value);
    public void Set(string name, Color value) => Set(Id(name), value);
    public void Set(string name, Vector4 value) => Set(Id(name), value);

    /// <summary>A material of its own with all present values.</summary>
    public Material Copy()
    {
        var copy = new Material(Program) { Name = Name, Texture = Texture, Offset = Offset, Scale = Scale };
        foreach (var (id, value) in numbers) copy.numbers[id] = value;
        return copy;
    }
}
