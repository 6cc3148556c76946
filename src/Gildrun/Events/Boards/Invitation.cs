using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>What an event says when a new occurrence begins.</summary>
/// <param name="Name">By which the question is reported.</param>
/// <param name="No">The answer of who doesn't want to come now.</param>
/// <param name="EntryPoint">By which it is reported that the player came.</param>
public sealed record Invitation(string Name, Wording Title, Wording Text, Wording No, string EntryPoint, KTRAudioHook Sound);
