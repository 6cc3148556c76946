using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>The bar of the table below a screen that takes its place: the way back and the settings, a large button to play, and ways on.</summary>
sealed class PlayBar
{
    const float HighWindowHeight = 232, WideWindowHeight = 184;

    // How far the large button stands out above the bar.
    const float PlayRise = 52;

    /// <summary>How much of a window the bar and its large button take.</summary>
    public const float HighWindowReach = HighWindowHeight + PlayRise, WideWindowReach = WideWindowHeight + PlayRise;

    const float PlayWidth = 560, PlayHeight = 176;

    // What the large button and the air around it take of either side.
    const float PlayRoom = 320;

    // The ground goes on below what a system bar covers.
    const float Beyond = 400;

    readonly SceneObject waysOn;
    readonly float buttonWidth;

    PlayBar(SceneObject bar, LayoutOrientations orientation)
    {
        var isPortrait = orientation == LayoutOrientations.Portrait;
        (Bar, buttonWidth) = (bar, isPortrait ? 230 : 300);
        (bar.Rect.AnchorMin, bar.Rect.AnchorMax, bar.Rect.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        bar.Rect.SizeOffset = new(0, isPortrait ? HighWindowHeight : WideWindowHeight);
        bar.AddCover("Ground", Frames.BottomBar, -Beyond, -Beyond, -Beyond).TakesHits = true;
        var left = AddSide(0, 0.5f, ChildAlignment.MiddleRight);
        waysOn = AddSide(0.5f, 1, ChildAlignment.MiddleLeft);
        Back = ToolbarView.AddCaptionedButton(left, Icons.Back, LocKey.KTR.BACK, buttonWidth);
        Settings = AddButton(left, Icons.Settings, LocKey.KTR.SETTINGS);
        Play = bar.AddButton(ButtonStyle.Green, "");
        (Play.Rect.AnchorMin, Play.Rect.AnchorMax, Play.Rect.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
        (Play.Rect.AnchoredPosition, Play.Rect.SizeOffset) = (new(0, PlayRise), new(PlayWidth, PlayHeight));
    }

    public SceneObject Bar { get; }

    /// <summary>Silent: each screen is left with a sound of its own.</summary>
    public KTRTMPButton Back { get; }

    public KTRTMPButton Settings { get; }
    public KTRTMPButton Play { get; }

    public static PlayBar AddTo(SceneObject screen, LayoutOrientations orientation) => new(SceneObject.ForInterface("Bar", screen), orientation);

    public KTRTMPButton AddWayOn(Sprite icon, Wording caption) => AddButton(waysOn, icon, caption);

    KTRTMPButton AddButton(SceneObject side, Sprite icon, Wording caption)
    {
        var made = ToolbarView.AddCaptionedButton(side, icon, caption, buttonWidth);
        made.Clicked.Add(ControlSounds.PlayTap);
        return made;
    }

    SceneObject AddSide(float from, float to, ChildAlignment alignment)
    {
        var side = ToolbarView.AddSide(Bar, from, to, alignment);
        side.Rect.OffsetMin = new(from > 0 ? PlayRoom : 0, 0);
        side.Rect.OffsetMax = new(from > 0 ? 0 : -PlayRoom, 0);
        return side;
    }
}
