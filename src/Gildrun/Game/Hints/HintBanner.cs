/*
 * Builds and shows a single line of text near the top edge of its parent. AddTo creates the banner
 * unseen; Show and Hide then change only the text and the alpha of its group, so the object itself
 * is not switched on or off.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Game;

/// <summary>A line over the table that says what the player can do.</summary>
public sealed class HintBanner : Component
{
    const float Height = 104;
    const float BelowEdge = 196;
    const float FadeTime = 0.25f;
    const float ReadingTime = 0.5f;

    Group group = null!;
    Label line = null!;

    public static HintBanner AddTo(SceneObject controls) =>
        controls.AddElement("Hint", static made =>
        {
            made.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(Style.Wide, 0, Style.Wide, 0);
            made.Add<ContentFitter>(fitter => fitter.Width = Fit.Preferred);
            (made.Rect.AnchorMin, made.Rect.AnchorMax, made.Rect.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
            (made.Rect.AnchoredPosition, made.Rect.SizeOffset) = (new(0, -BelowEdge), new(0, Height));
            made.AddCover("Ground", Frames.Toast);
            made.Add<HintBanner>(banner =>
            {
                // Touches pass through the banner to what lies under it.
                banner.group = made.Add<Group>(static group => (group.Alpha, group.TakesHits) = (0, false));
                banner.line = made.AddLine(Style.RowText with { Wraps = false }, "", Style.Ivory);
            });
        }).Get<HintBanner>()!;

    /// <summary>Stays until it is hidden, or is followed by something after a second.</summary>
    public void Show(string text, Action? then = null)
    {
        // Ends the fades of an earlier text, whose delayed fade-out would otherwise dim the new
        // one.
        Hide();
        line.Text = text;
        new KTRCanvasGroupAlphaTweener(0, 1, group, new(FadeTime)).Start();
        // This waits 0.25 + 0.5 seconds and fades for 0.25, so the callback comes after one
        // second.
        if (then is not null) new KTRCanvasGroupAlphaTweener(1, 0, group, new(FadeTime, FadeTime + ReadingTime, OnComplete: then)).Start();
    }

    public void Hide()
    {
        // Tweens go first, as one still running would raise the alpha again.
        KTRTweenManager.instance.RemoveTweenersForTarget(group);
        group.Alpha = 0;
    }
}
