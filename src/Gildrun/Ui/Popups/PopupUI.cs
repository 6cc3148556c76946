namespace Gildrun.Ui;

/// <summary>A popup: features hold theirs back while one is there.</summary>
public abstract class PopupUI<T> : PanelUI<T>, KTRIPopup where T : PanelElements, new();
