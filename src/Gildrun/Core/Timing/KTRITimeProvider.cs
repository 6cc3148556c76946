namespace Gildrun.Core;

/// <summary>Whoever knows what time it is for the game.</summary>
public interface KTRITimeProvider
{
    DateTime currentTime { get; }
}
