/*
 * Passes each call on to the elements of every layout, so that a button chosen in one is on in the
 * others, too.
 */
using Gildrun.Ui;

namespace Gildrun.Game;

/// <summary>Stands in the place of the toolbar while a solution is shown.</summary>
public sealed class KTRReplayController : KTRMultiLayoutUI<KTRReplayElements>, KTRIPersistentUI
{
    protected override IReadOnlyList<Template<KTRReplayElements>> layoutPrefabs => [ReplayView.Any];

    public void SetButtonAction(KTRReplayElements.ButtonType type, Action action) => ForEachLayout(elements => elements.buttons[(int)type].Clicked.Add(() =>
    {
        // The button turns on first, since its action may end the replay.
        SelectButton(type);
        action();
    }));

    public void SelectButton(KTRReplayElements.ButtonType type) => ForEachLayout(elements => elements.SelectButton(type));
}
