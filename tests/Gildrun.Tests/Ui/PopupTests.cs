/*
 * Tests the life of a popup on the options window: ways to close it, its controls, and what
 * happens when its movement is interrupted. The constructor shows the popup but runs no frame
 * afterwards, so each test decides whether to wait half a second for it to stand still or to catch
 * it on its way in. Click sends real pointer events to the host, which makes the tests depend on
 * what can be hit at that moment.
 */
using Engine.Input;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Trial;
using Gildrun.Ui;

namespace Gildrun.Tests.Ui;

public sealed class PopupTests : IDisposable
{
    readonly GameStage stage = new();
    readonly OptionsController popup;

    public PopupTests()
    {
        // The first update lays everything out, and ends all movements.
        stage.RunFor(0.2f);
        popup = Manager.InstantiateMultiLayoutUI<OptionsController>();
        Manager.ShowView(popup);
    }

    static KTRUIManager Manager => KTRUIManager.instance;

    OptionsElements Shown => popup.currentlyDisplayedElement;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("cross")]
    [InlineData("escape")]
    [InlineData("beside")]
    public void All_ways_out_close_a_popup_unless_its_cross_is_hidden(string way)
    {
        // Presses do not count while the popup moves, so it has to arrive first.
        stage.RunFor(0.5f);
        Shown.closeButton.Object.Active = false;
        // A hidden cross can not be clicked, so that case skips the attempt; the other two must
        // try and fail.
        if (way != "cross") Leave();
        Assert.True(Manager.IsViewDisplayed(popup));

        Shown.closeButton.Object.Active = true;
        stage.RunFrame();
        Leave();
        Assert.False(popup.Exists());
        Assert.False(Manager.sharedBackgroundDimmer!.isVisible);

        void Leave()
        {
            if (way == "escape") stage.Host.Send(HostEvent.KeyDown(Key.Escape), HostEvent.KeyUp(Key.Escape));
            else Click(way == "cross" ? MiddleOf(Shown.closeButton.Rect) : new(20));
            stage.RunFor(0.5f);
        }
    }

    [Fact]
    public void A_click_anywhere_on_a_row_writes_the_setting_that_all_controls_then_show()
    {
        stage.RunFor(0.5f);
        var settings = GameManager.instance.gameSettings;
        Click(MiddleOf(Shown.sounds.label!.Rect));
        Assert.False(settings.isAudioEnabled);

        // The reset writes the setting, and the toggle must follow without having been touched
        // itself.
        Click(MiddleOf(Shown.reset.Rect));
        Assert.True(settings.isAudioEnabled && Shown.sounds.IsOn);
    }

    [Fact]
    public void A_popup_that_is_called_back_half_way_goes_from_where_it_stands()
    {
        var panel = popup.GetPresentationTarget()!.Object;
        // The way in starts only with these frames; after their 0.04 seconds the panel is partly
        // transparent.
        stage.RunFrame(0.01f);
        stage.RunFrame(0.03f);
        var alpha = panel.Get<Group>()!.Alpha;
        Assert.InRange(alpha, 0.1f, 0.9f);

        popup.Dismiss();
        // Read before another frame runs: the way out has to start from the present alpha, not
        // from 1.
        Assert.Equal(alpha, panel.Get<Group>()!.Alpha, 0.001f);
        stage.RunFor(0.5f);
        Assert.False(popup.Exists());
    }

    [Fact]
    public void A_popup_whose_panel_moves_for_another_reason_still_takes_presses()
    {
        // Takes the movement of the way in from the panel before it ends. Presses are held off
        // while a popup moves, and that must not last when the movement vanishes.
        KTRTweenManager.instance.RemoveTweenersForTarget(popup.GetPresentationTarget()!);
        stage.RunFrame();
        stage.RunFrame();
        Click(MiddleOf(Shown.done.Rect));
        stage.RunFor(0.5f);
        Assert.False(popup.Exists());
    }

    static Vector2 MiddleOf(UIRect rect) => rect.GetScreenSpaceRect(Manager.uiCamera).Center;

    /// <summary>
    /// Runs just two frames, so callers that expect a popup to be gone must let more time pass
    /// themselves.
    /// </summary>
    void Click(Vector2 place)
    {
        stage.Host.Send(HostEvent.Move(place.X, place.Y), HostEvent.Press, HostEvent.Release);
        stage.RunFrame();
        stage.RunFrame();
    }
}
