using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>A question about an event.</summary>
/// <param name="Name">By which it is reported.</param>
/// <param name="Yes">The main answer.</param>
public sealed record EventPrompt(string Name, Wording Title, Wording Text, PromptButton Yes, PromptButton? No = null)
{
    public Sprite? Picture { get; init; }

    /// <summary>Stands on the picture.</summary>
    public int? Year { get; init; }

    /// <summary>Counts down to then.</summary>
    public DateTime? Ends { get; init; }

    /// <summary>Adds a box to tick for who wants no more such questions. Told with each answer, before its own action.</summary>
    public Action<bool>? Silenced { get; init; }
}
