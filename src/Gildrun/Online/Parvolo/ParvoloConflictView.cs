/*
 * Builds the panel on which local and cloud progress are offered as two buttons that differ only
 * in their icon. Their texts start empty and are filled by the popup's Configure.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

static class ParvoloConflictView
{
    public static readonly Template<KTRParvoloConflictResolutionElements> Any = Template.For<KTRParvoloConflictResolutionElements>("Conflict", static popup =>
    {
        var panel = popup.AddPanel(LocKey.KTR.CLOUD_SAVE_SAVE_AND_LOAD, Style.MessageWidth);
        (popup.localButton, popup.localLevelText, popup.localDateText) = AddChoice(panel, Icons.Folder);
        (popup.cloudButton, popup.cloudLevelText, popup.cloudDateText) = AddChoice(panel, Icons.Cloud);
    });

    static (KTRTMPButton Button, Label Level, Label Date) AddChoice(SceneObject panel, Sprite icon)
    {
        var button = panel.AddLargeButton(ButtonStyle.Ivory, icon, "", "");
        // The order found decides the meaning: level first, date second. With fewer than two
        // labels the indexing below throws.
        Label[] lines = [.. button.Object.AllInChildren<Label>(inactiveToo: true)];
        return (button, lines[0], lines[1]);
    }
}
