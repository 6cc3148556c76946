/*
 * Adds the insets of chosen sides to the padding that the layout group had at creation. Each
 * update starts from that saved padding, so repeated calls do not add up, and Restore sets it
 * back. Without a layout group an error is logged once, and both do nothing.
 */
using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>Keeps the children of its layout group away from what the system covers.</summary>
public sealed class KTRSafeAreaPadding : SafeAreaFollower
{
    public SafeAreaEdges paddingOptions;

    /// <summary>Sides that get less padding instead.</summary>
    public SafeAreaEdges invertPadding;

    LayoutGroup? layoutGroup;
    Border initialPadding;

    public override void UpdateSafeArea(KTRLayout layout)
    {
        if (!layoutGroup.Exists()) return;

        var insets = Choose(KTRUIManager.safeAreaInsets, paddingOptions, invertPadding);
        // Only the insets are rounded, to whole units: a padding of 10 and an inset of 33.6 make
        // 44.
        layoutGroup.Padding = new(
            initialPadding.Left + MathF.Round(insets.Left), initialPadding.Bottom + MathF.Round(insets.Bottom),
            initialPadding.Right + MathF.Round(insets.Right), initialPadding.Top + MathF.Round(insets.Top));
    }

    protected override void OnCreated()
    {
        layoutGroup = Get<LayoutGroup>();
        if (!layoutGroup.Exists()) KTRLogger.LogError($"No layout group attached to object {Name}, unable to adjust padding");
        else initialPadding = layoutGroup.Padding;
    }

    protected override void Restore()
    {
        if (layoutGroup.Exists()) layoutGroup.Padding = initialPadding;
    }
}
