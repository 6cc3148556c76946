namespace Gildrun.Screens;

// What stands around the table while the player has a match.
public sealed partial class UIManager
{
    KTRMultiplayerBarController? multiplayerBar;

    /// <summary>The bar that is there already, or a new one.</summary>
    public KTRMultiplayerBarController ShowMultiplayerBar()
    {
        if (multiplayerBar.Exists()) return multiplayerBar;

        multiplayerBar = InstantiateMultiLayoutUI<KTRMultiplayerBarController>(hud);
        AddPersistentView(multiplayerBar);
        GiveTableItsRoom();
        return multiplayerBar;
    }

    public void DismissMultiplayerBar()
    {
        if (!multiplayerBar.Exists()) return;

        RemovePersistentView(multiplayerBar);
        multiplayerBar.Object.Destroy();
        multiplayerBar = null;
        GiveTableItsRoom();
    }

    /// <summary>Covers the table until the time has come.</summary>
    public void ShowCountdown(int seconds, Action then)
    {
        var countdown = CountdownView.Any.Copy(uiRoot.Object);
        ShowView(countdown, playDefaultSound: false);
        countdown.StartCountdown(seconds, () =>
        {
            DismissView(countdown);
            then();
        });
    }

    // The timed events' bar has the same place.
    void GiveTableItsRoom()
    {
        timedEventToolbar.OrNull()?.TogglePlayfieldToolbar(IsHUDSetToShow && !multiplayerBar.Exists());
        eventsPlayfieldButton.OrNull()?.FollowToolbar();
        needsToTriggerSizeChange = true;
    }
}
