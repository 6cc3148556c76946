using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>An answer to a question about an event.</summary>
/// <param name="Name">By which it is reported.</param>
public sealed record PromptButton(Wording Text, string Name, Action? Pressed = null)
{
    /// <summary>The name when the box is ticked, if it has another one then.</summary>
    public string? SilencedName { get; init; }
}
