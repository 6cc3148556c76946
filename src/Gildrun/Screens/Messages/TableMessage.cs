using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>Two lines of praise over the table, for a moment or until they are ended.</summary>
public sealed class TableMessage : Component
{
    const float ReadingTime = 1;
    const float FadeTime = 0.2f;
    const float Outline = 10;

    static readonly Vector2 size = new(1200, 300);

    Label message = null!, bonus = null!;
    Group group = null!;

    public static TableMessage AddTo(SceneObject hud) => hud.AddElement("Message", static made =>
    {
        made.StandInColumn(0, ChildAlignment.MiddleCenter);
        made.Rect.SizeOffset = size;
        made.Add<TableMessage>(table =>
        {
            table.group = made.Add<Group>(static group => (group.Alpha, group.TakesHits) = (0, false));
            table.message = AddOutlined(made, Style.DisplayText, Style.Ivory);
            table.bonus = AddOutlined(made, Style.ValueText, Style.LightGold);
        });
    }).Get<TableMessage>()!;

    /// <param name="place">From the middle of the canvas.</param>
    public void Show(string text, string bonusText, Vector2 place, bool stays)
    {
        (message.Text, bonus.Text) = (text, bonusText);
        Rect.AnchoredPosition = place;
        group.Alpha = 0;
        group.FadeTo(1, FadeTime, then: () =>
        {
            if (!stays) group.FadeTo(0, FadeTime, delay: ReadingTime);
        });
    }

    public void End() => group.FadeTo(0, FadeTime);

    // It lies on cards of any colour.
    static Label AddOutlined(SceneObject lines, TextStyle style, Color color)
    {
        var line = lines.AddLine(style with { Align = TextAlign.Center, Wraps = false }, "", color);
        line.Material = new Material(ShaderProgram.Text).WithOutline(Style.Spruce, Outline);
        return line;
    }
}
