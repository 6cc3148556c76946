using System.Numerics;
using Engine.Program;

namespace Engine.Objects;

/// <summary>Where an object lies, how it is turned and how large it is, within its parent and in the world.</summary>
public class Transform
{
    Vector3 position;
    Quaternion rotation = Quaternion.Identity;
    Vector3 scale = Vector3.One;

    Matrix4x4 toWorld = Matrix4x4.Identity;
    Quaternion worldRotation = Quaternion.Identity;
    // An object that is out of date has only descendants that are out of date: reading one refreshes all above it.
    bool outdated = true;
    int version;

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }
    public Transform? Parent => Object.Parent?.Transform;

    public virtual Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (position == value) return;
            position = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            if (rotation == value) return;
            rotation = value;
            MarkMoved();
        }
    }

    /// <summary>Degrees about x, y and z; see <see cref="Maths.Angles"/>.</summary>
    public Vector3 LocalAngles
    {
        get => Maths.Angles.FromRotation(rotation);
        set => LocalRotation = Maths.Angles.ToRotation(value);
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => Matrix.Translation;
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return worldRotation;
        }
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 Angles
    {
        get => Maths.Angles.FromRotation(Rotation);
        set => Rotation = Maths.Angles.ToRotation(value);
    }

    /// <summary>The size in the world along the object's own axes.</summary>
    public Vector3 WorldScale
    {
        get
        {
            var straight = Matrix * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(worldRotation));
            return new(straight.M11, straight.M22, straight.M33);
        }
    }

    /// <summary>Takes points of this object into the world.</summary>
    public ref readonly Matrix4x4 Matrix
    {
        get
        {
            Refresh();
            return ref toWorld;
        }
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, Matrix);

    /// <summary>A point of the world as seen from this object; 0 along an axis that is scaled to nothing.</summary>
    public Vector3 ToLocal(Vector3 point) => VectorToLocal(point - Matrix.Translation);

    public Vector3 VectorToLocal(Vector3 vector)
    {
        ref readonly var matrix = ref Matrix;
        var inverse = Inverted(matrix with { M41 = 0, M42 = 0, M43 = 0 });
        return Vector3.TransformNormal(vector, inverse);
    }

    /// <summary>Another number whenever the matrix is another one.</summary>
    internal int Version
    {
        get
        {
            Refresh();
            return version;
        }
    }

    /// <summary>Puts the object where it was in the world before its parent changed.</summary>
    internal void Restore(Vector3 worldPosition, Quaternion worldTurn, Vector3 worldScale)
    {
        var parent = Parent;
        if (parent is not null && parent.IsFlat) return;

        Rotation = worldTurn;
        LocalScale = Vector3.One;
        var inherited = WorldScale;
        LocalScale = new(Part(worldScale.X, inherited.X), Part(worldScale.Y, inherited.Y), Part(worldScale.Z, inherited.Z));
        Position = worldPosition;
    }

    /// <summary>To be called after every change of placement.</summary>
    internal void MarkMoved()
    {
        Redraw.Request();
        MarkOutdated();
    }

    /// <summary>The object has another parent, of which anything may differ.</summary>
    internal virtual void MarkMovedTree() => MarkMoved();

    void MarkOutdated()
    {
        if (outdated) return;

        outdated = true;
        foreach (var child in Object.Children) child.Transform.MarkOutdated();
    }

    void Refresh()
    {
        if (!outdated) return;

        var local = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
        local.Translation = LocalPosition;
        if (Parent is { } parent)
        {
            toWorld = local * parent.Matrix;
            worldRotation = parent.worldRotation * rotation;
        }
        else
        {
            toWorld = local;
            worldRotation = rotation;
        }
        outdated = false;
        version++;
    }

    bool IsFlat
    {
        get
        {
            var world = WorldScale;
            return world.X == 0 || world.Y == 0;
        }
    }

    static float Part(float wanted, float inherited) => inherited == 0 ? wanted : wanted / inherited;

    static Matrix4x4 Inverted(in Matrix4x4 matrix)
    {
        if (Matrix4x4.Invert(matrix, out var inverse) && float.IsFinite(inverse.M11 + inverse.M22 + inverse.M33)) return inverse;

        // One axis has no length: leave it out and invert the others, so that no NaN spreads through the tree.
        Vector3 x = new(matrix.M11, matrix.M12, matrix.M13), y = new(matrix.M21, matrix.M22, matrix.M23), z = new(matrix.M31, matrix.M32, matrix.M33);
        x = Shrunk(x);
        y = Shrunk(y);
        z = Shrunk(z);
        return new(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, 0, 0, 0, 1);
    }

    static Vector3 Shrunk(Vector3 axis)
    {
        var squared = axis.LengthSquared();
        return squared < 1e-30f ? Vector3.Zero : axis / squared;
    }
}
