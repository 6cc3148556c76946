/*
 * Keeps one state or none and passes each update to it. SwitchToState asks the current state's
 * CanExit and then takes the path of ForceSwitchToState, which doesn't ask.
 */
namespace Gildrun.Core;

/// <summary>Holds the current state, advances it and changes it for another.</summary>
public class KTRStateMachine : KTRIStateMachine, KTRIUpdatable
{
    public KTRState? currentState { get; private set; }

    public virtual bool SwitchToState<T>() where T : KTRState, new() => SwitchToState(new T());

    public virtual bool SwitchToState(KTRState? stateToSwitchTo)
    {
        if (currentState?.CanExit() == false) return false;

        ForceSwitchToState(stateToSwitchTo);
        return true;
    }

    public virtual void ForceSwitchToState<T>() where T : KTRState, new() => ForceSwitchToState(new T());

    public virtual void ForceSwitchToState(KTRState? stateToSwitchTo)
    {
        // The same instance is neither left nor entered again; the generic calls bring a new one,
        // so they do restart a state.
        if (stateToSwitchTo == currentState) return;

        currentState?.DoExit();
        // Set before DoFirstUpdate, so that a switch made in there leaves the new state.
        currentState = stateToSwitchTo;
        stateToSwitchTo?.DoFirstUpdate();
    }

    public virtual void DoFirstUpdate() { }
    public virtual void DoUpdate(KTRTimeVals timeVals) => currentState?.DoUpdate(timeVals);
}
