using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>The bar of the table below a screen that takes its place: the way back and the settings, a large button to play, and ways on.</summary>
sealed class PlayBar
{
    // How far the large button stands out above the bar.
    const float PlayRise = 52;

    /// <summary>How much of a window the bar and its large button take.</summary>
    public const float HighWindowReach = ToolbarView.HighWindowHeight + PlayRise, WideWindowReach = ToolbarView.WideWindowHeight + PlayRise;

    const float PlayWidth = 560, PlayHeight = 176, PlayRoom = 320;

    readonly SceneObject waysOn;
    readonly float buttonWidth;

    PlayBar(SceneObject bar, LayoutOrientations orientation)
    {
        var isPortrait = orientation == LayoutOrientations.Portrait;
        (Bar, buttonWidth) = (bar, isPortrait ? 230 : 300);
        (bar.Rect.AnchorMin, bar.Rect.AnchorMax, bar.Rect.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        bar.Rect.SizeOffset = new(0, isPortrait ? ToolbarView.HighWindowHeight : ToolbarView.WideWindowHeight);
        bar.AddCover("Ground", Frames.BottomBar, -Frames.Beyond, -Frames.Beyond, -Frames.Beyond).TakesHits = true;
        var left = ToolbarView.AddSide(bar, Edge.Left, PlayRoom);
        waysOn = ToolbarView.AddSide(bar, Edge.Right, PlayRoom);
        Back = ToolbarView.AddCaptionedButton(left, Icons.Back, LocKey.KTR.BACK, buttonWidth);
        Settings = AddButton(left, Icons.Settings, LocKey.KTR.SETTINGS);
        Play = bar.AddButton(ButtonStyle.Green, "");
        ((ButtonFace)Play.Face!).Skin = Skin.DarkBar;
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
}
