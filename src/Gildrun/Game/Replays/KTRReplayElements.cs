using Gildrun.Ui;

namespace Gildrun.Game;

/// <summary>The buttons that rule a replay. One of them is on.</summary>
public sealed class KTRReplayElements : KTRMultiLayoutElementBase
{
    public enum ButtonType { Stop, Pause, Play, DoubleSpeed, TripleSpeed }

    /// <summary>By type.</summary>
    public KTRToggle[] buttons = [];

    public void SelectButton(ButtonType type)
    {
        for (var i = 0; i < buttons.Length; i++) buttons[i].SetIsOn(i == (int)type);
    }
}
