/*
 * Covers message boxes: the order of their callbacks, cancelling, hidden parts and text input.
 * Show creates each box with two callbacks that write "goes" and "gone" into notes, lets the test
 * add its own settings, and runs the stage until the box stands still. The tests then compare
 * notes, whose order tells which callback came first. Buttons are mostly invoked directly, while
 * keys and typed text go through the stage's host.
 */
using Engine.Input;
using Gildrun.Ui;

namespace Gildrun.Tests.Ui;

public sealed class MessageBoxTests : IDisposable
{
    readonly GameStage stage = new();
    readonly List<string> notes = [];

    static KTRUIManager Manager => KTRUIManager.instance;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Writes "goes" when a dismissal starts and "gone" when its movement is over. A list without
    /// "gone" thus means that no time has passed since.
    /// </summary>
    KTRMessageBoxController Show(Func<KTRMessageBoxController, KTRMessageBoxController> prepare)
    {
        var box = prepare(Manager.CreateMessageBox().SetOnDismissedAction(() => notes.Add("goes")).SetOnDismissedCompleteAction(() => notes.Add("gone")));
        box.Show();
        stage.RunFor(0.5f);
        return box;
    }

    [Fact]
    public void A_button_lets_the_box_go_before_its_action_runs()
    {
        var box = Show(box => box.SetButton1("No", () => notes.Add("no")).SetButton2("Yes", () => notes.Add("yes")));
        box.currentlyDisplayedElement.button2.Clicked.Invoke();
        Assert.Equal(["goes", "yes"], notes);

        stage.RunFor(0.5f);
        Assert.Equal("gone", notes[^1]);
        Assert.False(box.Exists());
    }

    [Fact]
    public void A_box_can_stay_open_and_ask_again()
    {
        // The button's action opens a second box through Show, so half a second passes inside the
        // click. The first box would have noted "goes" if it were leaving.
        var box = Show(box => box.SetButton1("Try", () => Show(next => next.SetButton1("OK"))).SetDismissOnButton1Click(false));
        box.currentlyDisplayedElement.button1.Clicked.Invoke();
        Assert.Empty(notes);
        Assert.True(Manager.IsViewDisplayed(box));
        Assert.NotSame(box, Manager.GetTopDisplayedView());
    }

    /// <summary>
    /// Both cases return true, so the key is used up even by a box that ignores it. When
    /// cancelling, the action comes before "goes", the reverse of what a button does.
    /// </summary>
    [Theory]
    [InlineData(true, new[] { "cancelled", "goes" })]
    [InlineData(false, new string[0])]
    public void Escape_cancels_only_what_may_be_cancelled_but_never_reaches_the_table(bool isCancelable, string[] expected)
    {
        Show(box => box.SetCancelable(isCancelable).SetCancelAction(() => notes.Add("cancelled")));
        Assert.True(Manager.OnAndroidBackButtonPressed());
        Assert.Equal(expected, notes);
    }

    [Fact]
    public void What_is_not_said_is_not_there_and_a_missing_picture_does_no_harm()
    {
        // Empty strings hide the main text and the second button, whereas a title that was never
        // set falls back to "Gildrun".
        var shown = Show(box => box.SetMainText("").SetButton1("OK").SetButton2("").SetImage("no such picture")).currentlyDisplayedElement;
        Assert.Equal("Gildrun", shown.title.Text);
        Assert.False(shown.textArea.Active);
        Assert.True(shown.button1.Object.Active);
        Assert.False(shown.button2.Object.Active);
        Assert.False(shown.checkBoxToggle.Object.Active);
    }

    [Fact]
    public void A_box_can_ask_for_a_text()
    {
        var box = Show(box => box.SetInputField(TextKind.Digits, notes.Add).SetInputFieldCharacterLimit(3).SetButton1("OK"));
        stage.Host.Send(HostEvent.Type("12345"));
        stage.RunFrame();
        Assert.Equal("123", box.GetInputFieldText());
        // Five typed digits are cut to the limit of three and reported by one call with the final
        // text, not by one call for each digit.
        Assert.Equal(["123"], notes);

        // Text set by code is not reported, so notes keeps its single entry.
        box.SetInputFieldText("7");
        Assert.Equal("7", box.GetInputFieldText());
        Assert.Single(notes);

        // The new box on top takes the typing. Had the 8 reached the lower field, it would read
        // "78", which is within its limit.
        Show(another => another.SetButton1("OK"));
        stage.Host.Send(HostEvent.Type("8"));
        stage.RunFrame();
        Assert.Equal("7", box.GetInputFieldText());
    }

    [Fact]
    public void Enter_confirms_a_text_unless_it_is_wrong_and_saying_so_moves_nothing()
    {
        // Enter stands for the second button here, so switching that one off must leave Enter
        // without effect instead of passing it to the first.
        var box = Show(box => box.SetInputField(TextKind.Any).SetButton1("No", () => notes.Add("no")).SetButton2("Yes", () => notes.Add("yes")));
        var height = box.currentlyDisplayedElement.panel.Rect.Size.Y;
        box.SetInputErrorText("Too short");
        box.SetInputErrorTextActive(true);
        box.SetButton2Interactable(false);
        PressEnter();
        Assert.Empty(notes);
        // Compared after PressEnter has run a frame, so a layout changed by the error text would
        // have shown by now.
        Assert.Equal(height, box.currentlyDisplayedElement.panel.Rect.Size.Y);

        box.SetButton2Interactable(true);
        PressEnter();
        Assert.Equal(["goes", "yes"], notes);

        void PressEnter()
        {
            stage.Host.Send(HostEvent.KeyDown(Key.Enter), HostEvent.KeyUp(Key.Enter));
            stage.RunFrame();
        }
    }
}
