using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Offers more of what a win has brought, for a short break.</summary>
public abstract class ExtraEarningsPrompt
{
    const float Size = 220;

    protected KTRMessageBoxController box { get; private set; } = null!;

    protected abstract string PopupName { get; }
    protected abstract Wording Title { get; }
    protected abstract Wording Text { get; }
    protected abstract Sprite Picture { get; }

    /// <summary>For who is content with what there is.</summary>
    protected abstract PromptButton GoOn { get; }

    /// <summary>For who wants more. It leads to <see cref="Award"/>.</summary>
    protected abstract PromptButton GetMore { get; }

    public void Show()
    {
        box = UIManager.instance.CreateMessageBox()
            .SetTitle(Title)
            .SetMainText(Text)
            .SetImage(Picture)
            .SetButton1(GoOn.Text, PopupName, GoOn.Name, GoOn.Pressed)
            .SetButton2(GetMore.Text, PopupName, GetMore.Name, StartAward)
            .SetButton2VideoMark()
            .SetDismissOnButton2Click(false)
            .SetCancelable(false);
        box.Show(PopupName);
    }

    /// <summary>Begins a break. False when there is none now.</summary>
    /// <param name="done">Is to be called with a picture of each thing that was given; with none when nothing was.</param>
    protected abstract bool Award(Action<IReadOnlyList<Sprite>> done);

    /// <summary>The way of so many things into the event's button.</summary>
    protected abstract EarningsFlight MakeFlight(int count);

    /// <summary>All that was given has landed, and the prompt is about to go.</summary>
    protected abstract void HandleAwarded();

    void StartAward()
    {
        GetMore.Pressed?.Invoke();
        SetButtonsEnabled(false);
        if (!Award(HandleAnswer)) SetButtonsEnabled(true);
    }

    void HandleAnswer(IReadOnlyList<Sprite> given)
    {
        if (given.Count == 0)
        {
            SetButtonsEnabled(true);
            return;
        }
        var flight = MakeFlight(given.Count);
        flight.Prepare();
        UIManager.instance.BringEventsPlayfieldButtonToFront();
        flight.Start([.. given.Select(Add)], Finish);
    }

    /// <summary>In the middle of the window, not there yet.</summary>
    Transform Add(Sprite picture)
    {
        var thing = box.Object.AddPicture(picture, Size, Size);
        thing.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        thing.Object.Active = false;
        return thing.Transform;
    }

    void Finish()
    {
        UIManager.instance.SendEventsPlayfieldButtonToBack();
        HandleAwarded();
        // Second, as after a click: what lies below it would light up for a moment.
        box.Dismiss();
    }

    void SetButtonsEnabled(bool areEnabled)
    {
        box.SetButton1Interactable(areEnabled);
        box.SetButton2Interactable(areEnabled);
    }
}
