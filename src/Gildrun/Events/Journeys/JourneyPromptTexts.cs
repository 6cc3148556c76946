using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>What the player reads when a journey begins, is nearly over, or has ended. Each may name it.</summary>
public sealed record JourneyPromptTexts(
    LocKey.KTR Begin, LocKey.KTR BeginText, LocKey.KTR EndingSoon, LocKey.KTR EndingSoonText, LocKey.KTR Ended, LocKey.KTR EndedText, LocKey.KTR NotNow);
