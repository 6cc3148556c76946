using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Praise over the table for a moment, and what it brings.</summary>
public sealed class TableMessage : Component
{
    const float ReadingTime = 1;

    // The second line waits until the first one has been read.
    const float BonusDelay = 1.5f;
    const float FadeTime = 0.2f;

    static readonly Vector2 size = new(1200, 300);

    Label message = null!, bonus = null!;

    public static TableMessage AddTo(SceneObject hud) => hud.AddElement("Message", static made =>
    {
        made.StandInColumn(0, ChildAlignment.MiddleCenter);
        made.Rect.SizeOffset = size;
        made.Add<TableMessage>(table =>
        {
            table.message = made.AddFloatingLine(Style.DisplayText, Style.Ivory);
            table.bonus = made.AddFloatingLine(Style.ValueText, Style.LightGold);
        });
    }).Get<TableMessage>()!;

    /// <param name="place">From the middle of the canvas.</param>
    public void Show(string text, string bonusText, Vector2 place)
    {
        // A bonus without words leaves those of the moment before in their place.
        if (text.Length > 0 || message.Get<Group>()!.Alpha == 0)
        {
            Rect.AnchoredPosition = place;
            Show(message, text, delay: 0);
        }
        Show(bonus, bonusText, text.Length > 0 ? BonusDelay : 0);
    }

    public void End()
    {
        message.Get<Group>()!.FadeTo(0, FadeTime);
        bonus.Get<Group>()!.FadeTo(0, FadeTime);
    }

    static void Show(Label line, string text, float delay)
    {
        line.Text = text;
        var group = line.Get<Group>()!;
        group.Alpha = 0;
        group.FadeTo(1, FadeTime, delay: delay, then: () => group.FadeTo(0, FadeTime, delay: ReadingTime));
    }
}
