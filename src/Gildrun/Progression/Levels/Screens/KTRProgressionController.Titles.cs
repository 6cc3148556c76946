/*
 * Opens, fills and closes the title list and passes the player's choices to Progress.
 * ShowTitlesView sets up the gender toggle, fills the rows and scrolls to the worn title;
 * HideTitlesView marks the titles as seen. A choice of title or gender ends in ShowChoice, which
 * redraws and asks for a save while the list stays open. Rows are kept in cells and refilled, with
 * each index matching the same index in the list of titles.
 */
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Progression;

// The list below the bar in which players choose what they are called: all that they have earned, and the next one as a riddle.
public sealed partial class KTRProgressionController
{
    const float titlesShowHideDuration = 0.2f;

    /// <summary>
    /// Grows when more rows are needed and never shrinks; rows left over are hidden.
    /// </summary>
    readonly List<KTRTitleScrollListCell> cells = [];
    bool titlePopupVisible;

    /// <summary>
    /// Falls back without storing anything, so the player's choice remains Unknown.
    /// </summary>
    static KTRGender ShownGender => Progress.GetTitleGenderSelected() is var chosen and not KTRGender.Unknown ? chosen : Progress.fallbackGender;

    /// <summary>Each time the player opens the list.</summary>
    public Action? titlePopupOpened { get; set; }

    public void ToggleShowHideTitlesList()
    {
        if (titlePopupVisible) HideTitlesView();
        else ShowTitlesView();
    }

    /// <summary>False when the list was not open.</summary>
    public bool HideTitlesView()
    {
        if (!titlePopupVisible) return false;

        // Changes at once rather than after the fade, so a second tap during the fade does not
        // close the list again.
        titlePopupVisible = false;
        // Done on closing, so that the marks for new titles can be seen while the list is open.
        // The badge reads the count and has to follow.
        Progress.MarkAllTitlesAsSeen();
        ShowNewTitlesBadge();
        KTRCoreAudioHooks.instance.progressionTitlePickerHide.Play();
        Elements.titlesDarkeningBG.Clear();
        Elements.titlesCanvasGroup.FadeTo(0, titlesShowHideDuration, then: () => Elements.titlesCanvasGroup.Object.Active = false);
        return true;
    }

    protected override void Connect(KTRProgressionElements elements)
    {
        elements.titlesButton.Clicked.Add(ToggleShowHideTitlesList);
        elements.dailyStreakContainer.dailyStreakBtn.Clicked.Add(OpenStreakHub);
        elements.titlesDarkeningBG.onClicked = _ => HideTitlesView();
        elements.toggleGender.onSelectionChanged = HandleTitleGenderSelected;
    }

    /// <summary>Nobody is led away from a celebration, nor from the news of a level, where the bar offers titles.</summary>
    void OpenStreakHub()
    {
        if (UIManager.instance.IsShowingUI<KTRPlayMenuController>()) UIManager.instance.ShowDailyStreakHub(KTRDailyStreakHubController.EntryPoint.PlayMenu);
    }

    void ShowTitlesView()
    {
        titlePopupVisible = true;
        titlePopupOpened?.Invoke();
        KTRCoreAudioHooks.instance.progressionTitlePickerShow.Play();
        Elements.titlesCanvasGroup.Object.Active = true;
        Elements.titlesCanvasGroup.FadeTo(1, titlesShowHideDuration);
        Elements.titlesDarkeningBG.Dim();
        ShowGenders();
        FillTitles();
        // Needs the filled rows, as it finds the worn title by its check mark.
        ScrollToSelectedItem();
    }

    void ShowGenders()
    {
        // Where titles read the same for everybody there is nothing to choose between.
        Elements.toggleGender.Object.Active = !Progress.ShouldUseGenderNeutralTitles() && !Progress.AreAllTitlesGenderNeutral();
        // The order is fixed: female is 0 and male is 1, as HandleTitleGenderSelected reads them.
        Elements.toggleGender.SetToggleLabels([KTRLocalization.Get(LocKey.KTR.PROGRESSION_FEMALE), KTRLocalization.Get(LocKey.KTR.PROGRESSION_MALE)]);
        Elements.toggleGender.SetToggleActive(ShownGender == KTRGender.Male ? 1 : 0);
    }

    void FillTitles()
    {
        var titles = Progress.GetAllTitles();
        // Relies on titles being sorted by level, so that the earned ones come first. With 4 of 30
        // earned, 5 rows are shown and the one at index 4 is locked; with all 30 earned, the
        // minimum leaves no locked row. The level is the one GetDeltaCurrentLevel gives, which the
        // award animation starts from too.
        var earned = Progress.GetTitlesAvailableForLevel(Progress.GetDeltaCurrentLevel()).Count;
        var shown = Math.Min(earned + 1, titles.Count);
        while (cells.Count < shown) cells.Add(AddCell());
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].Object.Active = i < shown;
            if (i < shown) FillCell(cells[i], titles[i], isLocked: i >= earned);
        }
    }

    void ScrollToSelectedItem()
    {
        var view = Elements.titleList.GetInParents<ScrollView>()!;
        if (cells.Find(static cell => cell.selectedCheck.Object.Active) is { } selected) view.AutoPositionToItem(selected.Rect);
    }

    void ShowNewTitlesBadge()
    {
        // Removed first in every case, so a badge with an old count never stays, and none is left
        // when the bar is not interactable.
        KTRBadge.Remove(Elements.titlesButton.Object);
        if (!isInteractable || Progress.GetNumNewTitles() == 0) return;

        KTRBadge.Attach(Elements.titlesButton.Object).SetContent(Progress.GetNumNewTitles().ToDelimitedString());
    }

    KTRTitleScrollListCell AddCell()
    {
        var cell = TitleListView.AddRow(Elements.titleList);
        // Reads the source at the click, not now, because a row may be filled with another title
        // later.
        cell.buttonCell.Clicked.Add(() => HandleTitleViewItemSelected(cell.source));
        return cell;
    }

    static void FillCell(KTRTitleScrollListCell cell, KTRTitleData title, bool isLocked)
    {
        var name = Progress.GetPlayerTitleForData(title);
        if (isLocked)
        {
            var level = KTRLocalization.Get(LocKey.KTR.PROGRESSION_BAR_LEVEL, title.levelEarned.ToDelimitedString());
            cell.Show(title, KTRTitleScrollListCell.TitleState.Locked, Obfuscate(name), level, isNew: false);
            return;
        }
        // Looked up through the set, so a stored number that it lacks marks the first title as
        // selected.
        var isSelected = title == Progress.GetTitleWithTitleID(Progress.GetSelectedTitleID());
        var state = isSelected ? KTRTitleScrollListCell.TitleState.Selected : KTRTitleScrollListCell.TitleState.Unlocked;
        cell.Show(title, state, name, "", Progress.IsTitleNew(title.titleID));
    }

    /// <summary>Keeps the lengths of the words.</summary>
    static string Obfuscate(string name)
    {
        // The first character of the localized text stands for each letter, so that text must not
        // be empty. With a question mark, "Card King" would become "???? ????".
        var hidden = KTRLocalization.Get(LocKey.KTR.PROGRESSION_LOCKED_TITLE_CHAR)[0];
        return string.Concat(name.Select(letter => char.IsWhiteSpace(letter) ? letter : hidden));
    }

    void HandleTitleViewItemSelected(KTRTitleData title)
    {
        // Tapping the worn title confirms it and closes the list.
        if (title.titleID == Progress.GetSelectedTitleID())
        {
            HideTitlesView();
            return;
        }
        KTRCoreAudioHooks.instance.progressionTitlePickerPick.Play();
        Progress.SetSelectedTitleID(title.titleID);
        // Must come before ShowChoice, which reads the new marks when it refills the rows.
        Progress.MarkTitleAsSeen(title.titleID);
        ShowChoice();
    }

    void HandleTitleGenderSelected(int tab)
    {
        var gender = tab == 1 ? KTRGender.Male : KTRGender.Female;
        // Should setting the tab in ShowGenders report a selection, it ends here and is not stored
        // as a choice.
        if (gender == ShownGender) return;

        UIManager.PlayGenderSound(gender);
        Progress.SetTitleGenderSelected(gender);
        ShowChoice();
    }

    void ShowChoice()
    {
        ShowTitlesUnlocked();
        // All rows are filled again, since the old check mark has to go and a change of gender can
        // affect every name.
        FillTitles();
        GameManager.instance.SaveSoon();
    }
}
