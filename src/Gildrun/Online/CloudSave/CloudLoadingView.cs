/*
 * Lays out the loading popup: one panel with title and picture, and an empty body that is handed
 * out as animatedText for its words to be filled in later.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Online;

/// <summary>A sentence, and a sign that something is under way.</summary>
static class CloudLoadingView
{
    public static readonly Template<KTRQVCloudSaveLoadingElements> Any = Template.For<KTRQVCloudSaveLoadingElements>("Loading progress", static loading =>
    {
        var panel = loading.AddPanel(LocKey.KTR.CLOUD_SAVE_SAVE_AND_LOAD, medallion: Resources.Load<Sprite>("Images/Message Box Images/img_messagebox_cloudsave"));
        // DisplayLoadingPopupWithAction takes the popup down by a timer.
        loading.closeButton.Object.Active = false;
        loading.animatedText = panel.AddBody("");
    });
}
