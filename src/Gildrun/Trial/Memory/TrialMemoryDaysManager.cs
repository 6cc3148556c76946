using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.MiniGames;

namespace Gildrun.Trial;

/// <summary>
/// The memory days as "--show memory" plays them: a point of cards for each row, the first time that it is cleared, and one of memory for
/// each pair. The memory game leads back to the event's page.
/// </summary>
sealed class TrialMemoryDaysManager : KTRBrainTrainingEventsManager
{
    // The garden would use some of its keys, too.
    const string MiniGamePrefix = "MemoryGame";
    const string RowsKey = "MemoryDaysRowsCleared";

    readonly TrialMemoryGame memory = new();

    // In this sitting.
    int pairsFound;

    public override KTRMiniGameBase GetMiniGame() => memory;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SaveMyDataWithPrefix(memory, MiniGamePrefix);
        writer.SetInt(RowsKey, cardPointsCollectedInCurrentDeal);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        reader.LoadMyDataWithPrefix(memory, MiniGamePrefix);
        cardPointsCollectedInCurrentDeal = reader.GetInt(RowsKey, 0);
    }

    public override void OnEventDealReset() => cardPointsCollectedInCurrentDeal = 0;

    public override void OnRowCleared(int cleared, Vector2 place)
    {
        if (!IsPlayingEventDeal()) return;

        // What was undone brings nothing again.
        for (var row = cardPointsCollectedInCurrentDeal + 1; row <= cleared; row++)
        {
            var isAwarded = AttemptToAwardCardPoint();
            // After the last badge it begins anew.
            cardPointsCollectedInCurrentDeal = row;
            AnimateCardPointAwarded(place, isAwarded);
        }
    }

    public override void OnPlayMiniGameButtonPressed(string entryPoint)
    {
        base.OnPlayMiniGameButtonPressed(entryPoint);
        pairsFound = 0;
        KTRMiniGameManager.instance.ActivateGame(memory, ReturnToPage);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Each of both stays until the other one covers it.
        memory.onShown = () => DismissEventPage(animated: false);
        memory.onMatchMade = AwardPair;
        memory.onClosePressed = ReturnToPage;
        memory.onCloseHeld = Leave;
    }

    // The event may have gone with a clock that was put right.
    void ReturnToPage()
    {
        if (activeEvent is null) Leave();
        else ShowEventPage(memory.GetMiniGameTypeName(), onPageShown: Leave);
    }

    void Leave()
    {
        if (memory.isActive) KTRMiniGameManager.instance.DeactivateGame(memory);
    }

    void AwardPair(KTRCard first, KTRCard second)
    {
        AttemptToAwardMiniGamePoints(1);
        AnimateMemoryPointAwarded(KTRMiniGameMemory.GetPlaceOnCanvas(second), memory.GetMemoryPointBrainImage()!, done: () => memory.SetMiniGamePendingPoints(++pairsFound));
    }
}
