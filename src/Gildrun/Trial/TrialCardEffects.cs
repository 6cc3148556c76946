using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Trial;

/// <summary>What can happen around a single card, for those who try it: each of the open cards does one thing after another.</summary>
static class TrialCardEffects
{
    const float Pause = 1.5f;

    static GameLogic Logic => GameManager.instance.gameLogic;

    public static void Show()
    {
        var cards = Logic.playfield.tableaus.Where(static place => !place.IsCovered()).Select(static place => place.GetTopCard()).OfType<KTRCard>().ToArray();
        var cloud = SuitEffects.AddCloud(Logic.playfield.Object);
        for (var i = 0; i < cards.Length; i++)
        {
            var card = cards[i];
            if (i % 3 == 0) Logic.PlayCardParticles(card, Pause * (i + 1));
            else if (i % 3 == 1) Logic.PlayCardBounceAnimation(card, Pause * (i + 1));
            else KTRTimerManager.instance.StartCountdownTimer(Pause * (i + 1), _ =>
            {
                cloud.Transform.Position = card.Transform.Position with { Z = 0 };
                cloud.EmitSuitParticleCloud(card.suit, Logic.playfield.positioner.cardRect.Size, seconds: 0.8f, scale: 1);
            });
        }
    }
}
