/*
 * Swaps the HUD for replay controls and back; they share its parent object, which ShowHUD leaves
 * active.
 */
namespace Gildrun.Screens;

public sealed partial class UIManager
{
    KTRReplayController? replayControls;

    public KTRReplayController ShowReplayControls()
    {
        ShowHUD(false);
        replayControls = InstantiateMultiLayoutUI<KTRReplayController>(hud);
        AddPersistentView(replayControls);
        return replayControls;
    }

    public void HideReplayControls()
    {
        // Without controls the HUD isn't touched, so an extra call can't bring it back.
        if (!replayControls.Exists()) return;

        RemovePersistentView(replayControls);
        replayControls.Object.Destroy();
        ShowHUD(true);
    }
}
