/*
 * Runs the trial adverts of a stage from one deal to the next. SeeAdvert is the common step: it
 * waits for an advert, names it, closes it and finishes the deal, after which DealReplay can bring
 * the next one. Apart from the order of the adverts, the tests cover an advert that is dismissed
 * from outside, a background lent by a sponsor, and the room that a banner takes from the cards.
 */
using Gildrun.Ads;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;

namespace Gildrun.Tests.Ads;

/// <summary>Adverts of all kinds, which the game shows for trial only.</summary>
public sealed class TrialAdvertTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--deal", "12", "--adverts", "trial", "--country", "US"]);

    static GameLogic Logic => GameManager.instance.gameLogic;
    static UIManager Hud => UIManager.instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void All_kinds_take_turns_between_deals_and_each_lets_the_next_deal_begin()
    {
        // The twelve words are four rounds of three kinds. The first place is "advert" each time,
        // the second goes question, question, evening, morning, and the third goes sponsor,
        // evening, morning, sponsor. Each kind thus keeps its own place in its own list.
        var seen = new List<string> { SeeAdvert() };
        for (var i = 0; i < 11; i++)
        {
            Logic.DealReplay();
            seen.Add(SeeAdvert());
        }
        // The library's, the game's own with its two questions, and those of the campaign: a sponsor, then our own.
        Assert.Equal("advert question sponsor advert question evening advert evening morning advert morning sponsor", string.Join(' ', seen));
    }

    [Fact]
    public void An_advert_that_the_game_takes_away_holds_up_nothing()
    {
        // The library's, the game's own, and a sponsor's.
        for (var i = 0; i < 3; i++)
        {
            // The first deal brings an advert by itself; the later ones need a new deal.
            if (i > 0) Logic.DealReplay();
            stage.RunUntil(() => Hud.GetTopmostUI() is not null);
            // Takes the advert away without its close button. The deal must still be able to
            // finish, and no leftover state may keep input from the table.
            Hud.DismissAllViewsImmediately();
            stage.FinishDeal();
            Assert.False(KTRAdManager.instance.ShouldIgnoreInputBelowAd());
        }
    }

    [Fact]
    public void What_a_sponsor_lends_is_there_as_long_as_the_campaign()
    {
        var lent = Logic.playCustomizationOptions.GetBackgroundForId(3001)!;
        var own = Logic.currentBackground;
        SeeAdvert();
        Assert.True(lent.IsActive);
        Logic.ChangeBackground(lent);

        // Eight days on, the campaign is over. The loan ends with the next deal, and the player,
        // who had chosen the lent background, gets the earlier one back.
        stage.Host.Start = stage.Host.Start.AddDays(8);
        Logic.DealReplay();
        SeeAdvert();
        Assert.Equal((false, own), (lent.IsActive, Logic.currentBackground));

        // Who wins it elsewhere keeps it.
        GameManager.instance.unlockableRewards.AttemptToUnlockDynamicReward(KTRVisualCustomizationRewardType.Background, lent.UniqueId);
        GameManager.instance.SaveNow();
        Assert.True(lent.IsActive);
    }

    [Fact]
    public void Cards_give_way_to_a_banner_and_come_back_without_one()
    {
        SeeAdvert();
        var withBanner = Logic.playfield.positioner.cardRect.Height;
        // The manager that supplied the banner has to go before a new one is set up. Without a
        // banner its height is 0 and the cards grow into the space.
        KTRAdManager.instance.DestroyNow();
        new SceneObject("Adverts").Add<AdManager>().InitializeAds();
        Hud.TryToShowPlayfieldBannerAd();
        stage.RunFor(0.2f);
        Assert.True(Logic.playfield.positioner.cardRect.Height > withBanner);
        Assert.Equal(0, Hud.toolBar.currentlyDisplayedElement.bannerAd.Height);
    }

    static Sprite? Picture(string name) => Resources.Load<Sprite>($"Images/Internal Ads Images/{name}-wide");

    /// <summary>Says what comes before the cards, and closes it.</summary>
    string SeeAdvert()
    {
        // Gives up after 100 frames, and the answer is then "none". The half second afterwards
        // lets the advert open fully before its button is pressed.
        for (var i = 0; i < 100 && Hud.GetTopmostUI() is null; i++) stage.RunFrame();
        stage.RunFor(0.5f);
        var seen = "none";
        if (Hud.GetTopmostUI() is KTRDemographicAdController question)
        {
            seen = "question";
            question.currentlyDisplayedElement.closeButton.Clicked.Invoke();
        }
        else if (Hud.GetTopmostUI() is AdCardController card)
        {
            var shown = card.currentlyDisplayedElement;
            // The game's own pictures are compared first, and only a card with neither of them is
            // told apart by the manager's flag for sponsors.
            seen = shown.ground.Sprite == Picture("evening") ? "evening" : shown.ground.Sprite == Picture("morning") ? "morning"
                : KTRAdManager.instance.isShowingSponsorAd ? "sponsor" : "advert";
            shown.closeButton.Clicked.Invoke();
        }
        stage.FinishDeal();
        return seen;
    }
}
