/*
 * Builds the waiting overlay under the given screen: a full-size input blocker and, beside it, the
 * visuals, both handed with the cancel button to the indicator on their common parent.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>The look of waiting: a sign that turns, and a way out.</summary>
static class LoadingIndicatorView
{
    public static KTRLoadingIndicator Add(SceneObject screen)
    {
        var view = SceneObject.ForInterface("Loading", screen);
        view.Rect.Fill();
        // Added before the visuals, so it lies beneath them and the cancel button still gets its
        // taps.
        var blocker = SceneObject.ForInterface("Input blocker", view);
        blocker.Rect.Fill();
        blocker.Add<HitArea>();
        var visuals = SceneObject.ForInterface("Visuals", view);
        visuals.Rect.Fill();
        visuals.Add<Picture>(static dark => (dark.Color, dark.TakesHits) = (Style.Dim, false));
        visuals.StandInColumn(Style.Wide, ChildAlignment.MiddleCenter);
        visuals.AddSpinner();
        var cancel = visuals.AddButton(ButtonStyle.Ivory, LocKey.KTR.CANCEL);
        // Keeps the column from stretching the button over its whole width.
        cancel.Get<LayoutElement>()!.FlexibleWidth = 0;
        var face = cancel.Get<ButtonFace>()!;
        face.Padding = face.Padding with { Left = Style.ButtonPadding, Right = Style.ButtonPadding };
        return view.Add<KTRLoadingIndicator>(indicator =>
            (indicator.inputBlocker, indicator.visuals, indicator.cancelButton) = (blocker, visuals.Add<Group>(), cancel));
    }
}
