/*
 * Plays through the demo screen with pointer and key events, which are sent to the host and take
 * effect as the stage runs its frames.
 */
using Engine.Input;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Tests.Game;

public sealed class DemoTests : IDisposable
{
    readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Cards_fan_out_change_places_and_turn_when_the_player_clicks()
    {
        TrialScreens.Show("demo");
        stage.RunFor(3);
        var demo = KTRUIManager.instance.GetShowingUI<DemoController>()!.currentlyDisplayedElement;
        // Order uses the cards' own comparison, and the fan is right when sorting by X gives the
        // same row.
        var hearts = GameManager.instance.playfield.extraCardsDeck.myCards.Where(card => card.suit == KTRCard.Suit.Hearts).Order().ToArray();
        Assert.Equal("13 of 13", demo.progressText.Text);
        Assert.Equal(hearts, hearts.OrderBy(card => card.Transform.Position.X));

        Click(demo.shuffleButton);
        Assert.Equal("0 of 13", demo.progressText.Text);
        stage.RunFor(3);
        Assert.NotEqual(hearts, hearts.OrderBy(card => card.Transform.Position.X));

        Click(demo.backsToggle);
        stage.RunFor(2);
        Assert.All(hearts, card => Assert.Equal(KTRCard.Side.Back, card.sideShown));

        stage.Host.Send(HostEvent.KeyDown(Key.Escape), HostEvent.KeyUp(Key.Escape));
        stage.RunFor(1);
        Assert.False(demo.Exists());
        // The hearts come from the playfield's deck and outlive the screen, so closing it has to
        // hide them.
        Assert.All(hearts, card => Assert.False(card.GetVisibility()));
    }

    void Click(Component control)
    {
        var middle = control.Rect.GetScreenSpaceRect(KTRUIManager.instance.uiCamera).Center;
        // Press and release go into separate frames, so that the control sees the button held
        // before it is let go.
        stage.Host.Send(HostEvent.Move(middle.X, middle.Y), HostEvent.Press);
        stage.RunFrame();
        stage.Host.Send(HostEvent.Release);
        stage.RunFrame();
    }
}
