namespace Gildrun.Ui.Kit;

/// <summary>What a row says. It can be told to say something else.</summary>
public sealed class Row : Component
{
    internal Label Text { get; set; } = null!;

    /// <summary>The line below the name; where the row leads somewhere, the present choice.</summary>
    internal Label Second { get; set; } = null!;

    /// <summary>Where the row leads somewhere.</summary>
    internal Picture? Arrow { get; set; }

    public void Say(Wording text, Wording second)
    {
        Text.Text = text.Text;
        Second.Text = second.Text;
        Second.Object.Active = !string.IsNullOrEmpty(second.Text);
    }
}
