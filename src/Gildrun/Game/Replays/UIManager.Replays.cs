using Gildrun.Game;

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

    /// <summary>Ends a replay, whatever lies over it.</summary>
    public override bool OnAndroidBackButtonPressed()
    {
        // The list of titles is no view, but lies over them.
        if (!Logic.IsGameBeingReplayed()) return progressionBarController.HideTitlesView() || base.OnAndroidBackButtonPressed();

        Logic.StopReplay();
        return true;
    }

    public void HideReplayControls()
    {
        if (!replayControls.Exists()) return;

        RemovePersistentView(replayControls);
        replayControls.Object.Destroy();
        ShowHUD(true);
    }
}
