namespace Gildrun.Services;

/// <summary>A tweener that can be found by what it animates.</summary>
public interface KTRITargetTweener<out T> : KTRITweener
{
    T? target { get; }
}
