using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>Pages of which one is seen, with dots that count them, arrows, and a way to turn them by dragging.</summary>
public class KTRPaginatedPopupElements : PanelElements, IDrag, IEndDrag
{
    const float PAGE_ANIMATION_DURATION = 0.35f;

    // In dots of a screen with this density: a flick within one frame, and a slow drag from where it began.
    const float UsualDensity = 160;
    const float pageTurnDragThreshold = 10;
    const float pageTurnDragDistance = 75;

    public Label pageCount = null!;
    public KTRTMPButton prevButton = null!;
    public KTRTMPButton nextButton = null!;

    /// <summary>Closes the popup; on the last page it takes the place of the way on.</summary>
    public KTRTMPButton doneButton = null!;
    public SceneObject pageDotGroup = null!;
    public Color pageDotActiveColor = Color.White;
    public Color pageDotInactiveColor = Color.White;

    /// <summary>Makes a dot for each page.</summary>
    public Func<SceneObject, Picture> pageDotPrefab = null!;

    public IReadOnlyList<KTRPaginatedPopupPage> pages = [];

    readonly List<Picture> pageDots = [];
    KTRTweenerBase? outTweener, inTweener;
    Action onNextAction = null!, onPreviousAction = null!;
    bool pageTurnedViaDrag;
    bool shouldAllowPageTurning = true, showsNextButton = true;

    public int currentPageIndex { get; private set; }
    public bool IsAnimatingNextPage => inTweener is not null;

    public void Init(Action onNext, Action onPrevious)
    {
        (onNextAction, onPreviousAction) = (onNext, onPrevious);
        nextButton.Clicked.Add(onNext);
        prevButton.Clicked.Add(onPrevious);
        SetPages(pages);
    }

    /// <summary>Shows other pages, from the first one on.</summary>
    public void SetPages(IReadOnlyList<KTRPaginatedPopupPage> newPages)
    {
        EndTweens();
        foreach (var dot in pageDots) dot.Object.Destroy();
        pageDots.Clear();
        pages = newPages;
        for (var i = 0; i < pages.Count; i++) pageDots.Add(pageDotPrefab(pageDotGroup));
        ShowPage(0);
    }

    /// <summary>Keeps only the pages from the first to the last of these; none when they lie the other way round.</summary>
    public void SetPageRangesToShow(int firstPageIndex, int lastPageIndex)
    {
        var all = pages;
        var first = Math.Clamp(firstPageIndex, 0, all.Count - 1);
        var last = Math.Clamp(lastPageIndex, 0, all.Count - 1);
        foreach (var page in all) page.Object.Active = false;
        SetPages([.. all.Skip(first).Take(last - first + 1)]);
    }

    public void SetPageDotsActive(bool isActive) => pageDotGroup.Active = isActive;
    public void SetPrevButtonActive(bool isActive) => prevButton.Object.Active = isActive;

    public void SetNextButtonActive(bool isActive)
    {
        showsNextButton = isActive;
        UpdateNavigation();
    }

    /// <summary>Drags turn no pages any more; the arrows still do.</summary>
    public void DisablePageTurning() => shouldAllowPageTurning = false;

    /// <summary>At once; a page that doesn't exist is ignored.</summary>
    public void ShowPage(int pageIndex)
    {
        if (pageIndex < 0 || pageIndex >= pages.Count) return;

        EndTweens();
        currentPageIndex = pageIndex;
        for (var i = 0; i < pages.Count; i++) SetShown(pages[i], i == pageIndex);
        UpdateNavigation();
    }

    public void ShowNextPage() => TurnBy(1);
    public void ShowPreviousPage() => TurnBy(-1);

    public void OnDrag(PointerEvent pointer)
    {
        if (!shouldAllowPageTurning || IsAnimatingNextPage || pageTurnedViaDrag) return;

        var scale = KTRUtil.GetScreenDPI() / UsualDensity;
        var way = pointer.Position.X - pointer.PressPosition.X;
        var isFlick = MathF.Abs(pointer.Step.X) >= pageTurnDragThreshold * scale;
        var isDrag = MathF.Abs(pointer.Step.X) > MathF.Abs(pointer.Step.Y) && MathF.Abs(way) > pageTurnDragDistance * scale;
        if (!isFlick && !isDrag) return;

        pageTurnedViaDrag = true;
        KTRCoreAudioHooks.instance.defaultButtonTapSound.Play();
        (pointer.Step.X >= 0 ? onPreviousAction : onNextAction)();
    }

    public void OnEndDrag(PointerEvent pointer) => pageTurnedViaDrag = false;

    void TurnBy(int step)
    {
        var next = currentPageIndex + step;
        if (IsAnimatingNextPage || next < 0 || next >= pages.Count) return;

        var (leaving, coming) = (pages[currentPageIndex], pages[next]);
        currentPageIndex = next;
        UpdateNavigation();
        EndTweens();
        if (!Object.ActiveInTree)
        {
            SetShown(leaving, false);
            SetShown(coming, true);
            return;
        }
        coming.Object.Active = true;
        outTweener = leaving.group.FadeTo(0, PAGE_ANIMATION_DURATION, Easing.IOSEaseInOut, then: () =>
        {
            if (leaving.Exists()) leaving.Object.Active = false;
            outTweener = null;
        });
        inTweener = coming.group.FadeTo(1, PAGE_ANIMATION_DURATION, Easing.IOSEaseInOut, then: () => inTweener = null);
    }

    void EndTweens()
    {
        outTweener?.Remove(tweenValueToEnd: true, callOnComplete: true);
        inTweener?.Remove(tweenValueToEnd: true, callOnComplete: true);
    }

    static void SetShown(KTRPaginatedPopupPage page, bool isShown)
    {
        page.group.Alpha = isShown ? 1 : 0;
        page.Object.Active = isShown;
    }

    void UpdateNavigation()
    {
        pageCount.Text = KTRLocalization.Get(LocKey.KTR.PAGE_COUNT, currentPageIndex + 1, pages.Count);
        for (var i = 0; i < pageDots.Count; i++) pageDots[i].Color = i == currentPageIndex ? pageDotActiveColor : pageDotInactiveColor;
        prevButton.Interactable = currentPageIndex > 0;
        var isLast = currentPageIndex >= pages.Count - 1;
        (nextButton.Object.Active, doneButton.Object.Active) = (!isLast && showsNextButton, isLast);
    }
}
