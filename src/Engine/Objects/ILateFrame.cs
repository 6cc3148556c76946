namespace Engine.Objects;

/// <summary>A component that does something in every frame, after all <see cref="IEachFrame"/> hooks.</summary>
public interface ILateFrame
{
    void LateFrame();
}
