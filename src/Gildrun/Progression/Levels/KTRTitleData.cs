using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>What players may call themselves from a level on.</summary>
public sealed record KTRTitleData(int titleID, uint levelEarned, LocString femaleTitleID, LocString maleTitleID);
