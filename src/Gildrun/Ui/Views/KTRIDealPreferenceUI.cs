namespace Gildrun.Ui;

/// <summary>A screen that may deal a game of its own kind when any game will do.</summary>
public interface KTRIDealPreferenceUI : KTRIPresentableUIView
{
    /// <summary>True when the screen dealt its default game.</summary>
    bool DealDefaultGameForScreen();
}
