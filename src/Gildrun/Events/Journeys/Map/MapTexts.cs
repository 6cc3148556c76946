using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>What the large button of a map says, and the question before a locked level.</summary>
/// <param name="PlayLevel">Names the level.</param>
/// <param name="OpenWay">A short break unlocks the level.</param>
/// <param name="AllDone">Leads back from there.</param>
public sealed record MapTexts(LocKey.KTR PlayLevel, LocKey.KTR OpenWay, LocKey.KTR AllDone, LocKey.KTR Locked, LocKey.KTR OpenNow);
