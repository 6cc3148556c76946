namespace Engine.Interface;

/// <summary>Shows the state of a control where a tint is not enough.</summary>
public interface IControlFace
{
    void Show(ControlState state, bool instant);
}
