using Gildrun.Engagement;

namespace Gildrun.Ui;

/// <summary>Reports how players read the rules, and can leave out parts of the window. A game that uses it brings the pages.</summary>
public abstract class KTRFTUEHelpController : GuideUI
{
    int numberPagesViewedBeforeClosing = 1;

    public int GetNumberPagesViewedBeforeClosing() => numberPagesViewedBeforeClosing;

    public void SetPrevButtonActive(bool isActive) => ForEachLayout(elements => elements.SetPrevButtonActive(isActive));
    public void SetNextButtonActive(bool isActive) => ForEachLayout(elements => elements.SetNextButtonActive(isActive));
    public void SetPageDotsActive(bool isActive) => ForEachLayout(elements => elements.SetPageDotsActive(isActive));
    public void DisablePageTurning() => ForEachLayout(static elements => elements.DisablePageTurning());

    /// <summary>Leaves out all pages after this one, counted from 0.</summary>
    public void SetLastPageIndex(int index)
    {
        SetPageRangesToShow(0, index);
        HandlePageShown();
    }

    protected override void OnNextButtonPressed()
    {
        base.OnNextButtonPressed();
        numberPagesViewedBeforeClosing++;
        Report(KTRAnalyticsKeys.HOW_TO_PLAY_NEXT);
    }

    protected override void OnCloseButtonPressed()
    {
        base.OnCloseButtonPressed();
        Report(KTRAnalyticsKeys.HOW_TO_PLAY_CLOSE);
    }

    static void Report(string name) => KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, name);
}
