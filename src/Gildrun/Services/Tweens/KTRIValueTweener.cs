namespace Gildrun.Services;

/// <summary>A tweener between two values.</summary>
public interface KTRIValueTweener<T> : KTRITweener
{
    T from { get; set; }
    T to { get; set; }
    T value { get; }
}
