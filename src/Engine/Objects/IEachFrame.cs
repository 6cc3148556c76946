namespace Engine.Objects;

/// <summary>A component that does something in every frame.</summary>
public interface IEachFrame
{
    void EachFrame();
}
