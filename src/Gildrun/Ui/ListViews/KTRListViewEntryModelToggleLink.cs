namespace Gildrun.Ui;

/// <summary>A switch that opens something by itself, and reports that in its own words.</summary>
public sealed class KTRListViewEntryModelToggleLink : KTRListViewEntryModelToggle;
