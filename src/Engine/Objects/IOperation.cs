namespace Engine.Objects;

/// <summary>Something that takes several frames and that a task can wait for.</summary>
public interface IOperation
{
    bool IsDone { get; }
}
