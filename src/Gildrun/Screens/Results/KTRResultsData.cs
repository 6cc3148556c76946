namespace Gildrun.Screens;

/// <summary>The table of the results: this game beside the best.</summary>
public sealed record KTRResultsData(string leftColumnTitle, string rightColumnTitle, KTRResultDataRow[] resultRows);
