namespace Gildrun.Core;

/// <summary>Something that is in one state at a time.</summary>
public interface KTRIStateMachine
{
    /// <summary>False when the current state can't be left now.</summary>
    bool SwitchToState<T>() where T : KTRState, new();
    bool SwitchToState(KTRState? stateToSwitchTo);

    void ForceSwitchToState<T>() where T : KTRState, new();
    void ForceSwitchToState(KTRState? stateToSwitchTo);
}
