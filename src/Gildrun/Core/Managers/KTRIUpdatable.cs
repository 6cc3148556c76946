namespace Gildrun.Core;

/// <summary>Something that the game manager advances in every frame.</summary>
public interface KTRIUpdatable
{
    void DoUpdate(KTRTimeVals timeVals);

    /// <summary>Before the first update; again when the start-up has to be repeated.</summary>
    void DoFirstUpdate();
}
