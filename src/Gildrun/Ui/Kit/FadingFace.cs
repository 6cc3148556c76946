namespace Gildrun.Ui.Kit;

/// <summary>Lets the picture of a control go over into the next one, as fast as the pointer asks for it.</summary>
sealed class FadingFace : Component
{
    const float HoverTime = 0.1f;
    const float PressTime = 0.06f;
    const float ReleaseTime = 0.12f;

    Picture? former;
    ControlState state;

    /// <summary>Without a picture, nothing but the writing is seen.</summary>
    public void Show(Sprite? next, ControlState newState, bool instant)
    {
        var seconds = instant ? 0 : newState == ControlState.Pressed ? PressTime : state == ControlState.Pressed ? ReleaseTime : HoverTime;
        state = newState;
        var face = Get<Picture>()!;
        face.Color = next.Exists() ? Color.White : Style.Unseen;
        if (face.Sprite == next) return;

        if (seconds > 0) LeaveBehind(face.Sprite, seconds);
        face.Sprite = next;
    }

    // The former face lies over the new one and fades. Made for those that are used; most never are.
    void LeaveBehind(Sprite? sprite, float seconds)
    {
        if (!former.Exists())
        {
            former = Object.AddCover("Former face", null);
            former.Object.MoveFirst();
        }
        former.Sprite = sprite;
        former.FadeTint(sprite.Exists() ? Color.White : Style.Unseen, 0);
        former.FadeTint(Style.Unseen, seconds);
    }
}
