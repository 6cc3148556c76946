namespace Gildrun.Ui.Kit;

/// <summary>The parts of a popup. What is added to the panel stands below its title.</summary>
public sealed record Popup(SceneObject Panel, Label Title, KTRTMPButton Close);
