/*
 * Guards against data that is written but never read back. A game in progress saves itself into an
 * in-memory store, then each part loads from that store while the keys it asks for are collected.
 * A key left over means that something saved would be lost at the next start.
 */
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Progression;

namespace Gildrun.Tests.Core.Storage;

public sealed class KeptPartsTests
{
    [Fact]
    public void Whatever_is_saved_is_asked_for_at_the_next_start()
    {
        using var stage = new GameStage(arguments: ["--deal", "12", "--show", "event"]);
        stage.FinishDeal();
        var game = GameManager.instance;
        // Some entries count only when there is something to go on with.
        KTRProgressionManager.instance.AddExpForGameWon();
        KTRDailyChallengesManager.instance.archives.SetDataForDay(KTRDateTime.Today, KTRDailyChallengeStatus.CompletedOnTime, 500, 90, 40);
        using var store = new KTRDictionaryStorage();
        game.SaveMyData(store);

        var askedFor = new HashSet<string>();
        // The remote configuration and the game itself are added by hand, as they too read from
        // the store.
        foreach (var part in game.KeptParts.OfType<KTRISaveable>().Append(game.firebaseRemoteConfig).Append(game))
            store.CollectUsedKeys(askedFor, () => part.LoadMyData(store));
        Assert.Empty(store.GetDictionary().Keys.Except(askedFor));
    }
}
