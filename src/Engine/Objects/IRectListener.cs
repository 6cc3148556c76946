namespace Engine.Objects;

/// <summary>A component that hears when its own rectangle has another size than before.</summary>
public interface IRectListener
{
    void OnRectChanged();
}
