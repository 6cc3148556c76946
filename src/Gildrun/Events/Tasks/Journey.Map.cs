namespace Gildrun.Events;

public abstract partial class Journey
{
    /// <summary>Shows how far the player has come; after a win also the way on to the next level.</summary>
    public abstract void ShowSagaMap(bool unlockNextLevel);
}
