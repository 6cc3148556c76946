/*
 * Opens the collection menu, shows and dismisses the popup after a win, and announces the
 * collection in a message box. All of them work on Logic.winningAnimations, which is also where
 * dismissing the popup leaves its mark. The settings row links prompt and menu: the prompt's
 * second button puts a badge on it, and opening the menu takes it off.
 */
using Gildrun.Celebrations;
using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Screens;

// The collection of winning animations.
public sealed partial class UIManager
{
    const string CollectionRow = "WINNING_ANIMATION_COLLECTION";

    KTRAnimationCollectionPopupController? animationCollectionPopup;

    /// <summary>Null while it is open already.</summary>
    public KTRAnimationCollectionMenuController? ShowAnimationCollectionMenu()
    {
        if (IsShowingUI<KTRAnimationCollectionMenuController>()) return null;

        // Opening the collection answers the badge; without a settings menu there is none to
        // remove.
        settingsMenu.OrNull()?.ForEachEntryWithID(CollectionRow, static row => row.RemoveBadgeFromButton());
        var menu = InstantiateMultiLayoutUI<KTRAnimationCollectionMenuController>();
        menu.SetAnimationCollectionPacks(Logic.winningAnimations);
        menu.onDoneButtonPressed = ShowFromSettings(menu);
        return menu;
    }

    bool IsShowingWinningAnimation() => GetShowingUI<KTRAnimationCollectionMenuController>() is { IsCovering: true };

    /// <summary>Tells after a win what has joined the collection.</summary>
    public void ShowWinAnimationCollectionPopup(string newlyEarnedWinningAnimationName)
    {
        animationCollectionPopup = InstantiateMultiLayoutUI<KTRAnimationCollectionPopupController>();
        // Filled before it is shown, because ViewWasShown plays the new item at once.
        animationCollectionPopup.SetNewlyUnlockedAnimation(Logic.winningAnimations, newlyEarnedWinningAnimationName);
        ShowView(animationCollectionPopup);
    }

    public void DismissWinAnimationCollectionPopup()
    {
        if (animationCollectionPopup.OrNull() is not { } popup) return;

        // Cleared first, so that a second call finds no popup and returns.
        animationCollectionPopup = null;
        // Set on dismissal, not on showing; from then on the quick victory step can be skipped
        // even when it brings a new animation.
        Logic.winningAnimations.hasShownWinningAnimationCollectionPopup = true;
        DismissView(popup);
    }

    /// <summary>Tells once that there is a collection, and where.</summary>
    public void ShowWinningAnimationCollectionNewFeaturePrompt()
    {
        const string name = "WinningAnimationCollectionNewFeaturePrompt";
        CreateMessageBox()
            .SetTitle(LocKey.KTR.WINNING_ANIMATION_COLLECTION_POPUP_TITLE)
            .SetMainText(LocKey.KTR.WINNING_ANIMATION_COLLECTION_POPUP_BODY)
            .SetImage("Message Box Images/img_messagebox_icon_win_collection")
            .SetButton1(LocKey.KTR.MAYBE_LATER, name, "Close")
            .SetButton2(LocKey.KTR.SETTINGS, () =>
            {
                KTRAnalyticsManager.instance.FirePopupClickedEvent(name, "Settings");
                ShowSettingsMenu();
                // Only after ShowSettingsMenu, since the row is looked up in the menu that it
                // opens.
                settingsMenu!.ForEachEntryWithID(CollectionRow, static row => row.AddBadgeToButton(0));
            })
            .Show(name);
    }
}
