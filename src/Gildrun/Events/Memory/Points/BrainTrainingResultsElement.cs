using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Tells in the results of a deal how many points it has brought, and leads to the event's page.</summary>
public sealed class BrainTrainingResultsElement : EarningsResultsElement
{
    public static readonly Template<BrainTrainingResultsElement> Any = EarningsResultsView.For<BrainTrainingResultsElement>("Memory days", LocKey.KTR.BRAIN_TRAINING_EVENT_NAME);

    public override void Init(KTRResultsController results)
    {
        var manager = KTRBrainTrainingEventsManager.instance;
        Show(Occasions.Star, manager.cardPointsCollectedInCurrentDeal, manager.activeEvent!, static () =>
        {
            UIManager.instance.DismissResultsUI();
            KTRBrainTrainingEventsManager.instance.ShowEventPage("ResultScreenTrainBrain");
        });
    }
}
