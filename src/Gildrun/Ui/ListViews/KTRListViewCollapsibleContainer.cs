using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>The rows below a heading. They fold away behind it.</summary>
sealed class KTRListViewCollapsibleContainer : Component
{
    const float COLLAPSE_TWEEN_DURATION = 0.3f;
    const float ArrowExpanded = -90;

    LayoutElement layoutElement = null!;
    Group canvasGroup = null!;
    Picture arrow = null!;
    KTRListViewEntryModelHeader? heading;
    KTRTweenerBase? tweener;

    // From 0, folded away, to 1.
    float openness = 1;

    protected override void OnCreated()
    {
        Object.StandInColumn(Style.Tight);
        layoutElement = Object.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        canvasGroup = Object.Add<Group>();
        Object.Add<ClipArea>();
    }

    /// <summary>Lets a click on the heading fold and unfold the rows.</summary>
    public void FoldBy(SceneObject row, KTRListViewEntryModelHeader model)
    {
        heading = model;
        arrow = row.AddIcon(Icons.Forward, Style.SmallIcon, Style.GoldInk);
        row.Add<HitArea>();
        row.Add<KTRTMPButton>(button =>
        {
            button.CanBeSelected = false;
            button.Clicked.Add(ControlSounds.PlayTap);
            button.Clicked.Add(() => SetCollapsed(!model.isCollapsed));
        });
        Open(model.isCollapsed ? 0 : 1);
    }

    /// <summary>Rows whose heading can't be clicked stay.</summary>
    public void SetCollapsed(bool isCollapsed)
    {
        if (heading is null || heading.isCollapsed == isCollapsed) return;

        heading.isCollapsed = isCollapsed;
        heading.collapsibleStatusChanged?.Invoke(isCollapsed);
        float start = openness, end = isCollapsed ? 0 : 1;
        tweener?.Remove();
        // Rows that unfold far down would do so out of sight.
        HoldList(atItsEnd: !isCollapsed && IsInLowerHalf);
        tweener = new KTRGenericTweener(factor => Open(float.Lerp(start, end, factor)),
            new(COLLAPSE_TWEEN_DURATION, Easing: Easing.IOSEaseInOut, OnComplete: () => HoldList(atItsEnd: false)));
        tweener.Start();
    }

    ScrollView List => Object.GetInParents<ScrollView>()!;

    bool IsInLowerHalf =>
        List.Content.Size.Y > List.Viewport.Size.Y && Rect.GetWorldSpaceRect().Center.Y < List.Viewport.GetWorldSpaceRect().Center.Y;

    /// <summary>Which end of the list stays where it is while its height changes.</summary>
    void HoldList(bool atItsEnd)
    {
        Layout.RebuildAll();
        List.Content.SetPivotAndKeepPosition(List.Content.Pivot with { Y = atItsEnd ? 0 : 1 });
    }

    void Open(float share)
    {
        openness = canvasGroup.Alpha = share;
        canvasGroup.TakesHits = share >= 1;
        arrow.Rect.LocalAngles = new(0, 0, ArrowExpanded * share);
        // Open, the section is as high as its rows, whatever becomes of them.
        layoutElement.MinHeight = layoutElement.PreferredHeight = LayoutSize.Unset;
        if (share < 1) layoutElement.MinHeight = layoutElement.PreferredHeight = Layout.SizeOf(Rect, Axis.Vertical).Preferred * share;
    }

    protected override void OnDestroyed() => tweener?.Remove();
}
