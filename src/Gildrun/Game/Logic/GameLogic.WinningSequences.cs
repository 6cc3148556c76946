using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Screens;

namespace Gildrun.Game;

// What the player sees after a win, one step after another, until the next deal is chosen.
public sealed partial class GameLogic
{
    const float QUICK_VICTORY_ANIM_DURATION = 5;

    readonly KTRWinningSequenceQueue winningSequencesQueue = new();

    public override bool IsDoingWinningSequence() => winningSequencesQueue.IsSequencePlaying();

    /// <summary>Shows an animation as it would follow a win, on an empty table.</summary>
    public void PlayWinningAnimation(KTRWinningAnimationObject kind)
    {
        foreach (var card in playfield.deck.myCards) card.Transform.Position = playfield.GetFoundationOffscreenPosition();
        QueueWinningSequences([MakeWinningAnimation(kind)], OnWinningSequencesCompleted);
    }

    public override void OnTouchStarted(Vector3 position)
    {
        CancelWinningAnimations();
        base.OnTouchStarted(position);
    }

    /// <summary>For a player who has seen enough.</summary>
    void CancelWinningAnimations() => winningSequencesQueue.SkipSequence();

    void QueueWinningSequences() =>
        QueueWinningSequences([MakeWinningAnimation(TrialWin.Wanted ?? KTRWinningAnimationsList.Default.winningAnimationObjects.SelectRandom()!)], OnWinningSequencesCompleted);

    void QueueWinningSequences(IEnumerable<KTRIWinningSequence?> sequences, Action onComplete)
    {
        winningSequencesQueue.CancelAllSequences(performComplete: false);
        winningSequencesQueue.Enqueue(sequences);
        winningSequencesQueue.BeginSequences(onComplete);
    }

    KTRWinningAnimationBase MakeWinningAnimation(KTRWinningAnimationObject kind)
    {
        var animation = kind.GetWinningAnimation();
        animation.timeLimit = QUICK_VICTORY_ANIM_DURATION;
        animation.centerOnRectParameters = true;
        var table = playfield.positioner;
        animation.Initialize(playfield.deck, table.GetWinningRect(), table.cameraRect, table.cardRect);
        return animation;
    }

    void OnWinningSequencesCompleted()
    {
        playfield.deck.SetCardsVisiblity(false);
        UIManager.instance.SetTapToSkipVisibility(false);
        if (gameWonResult is { } result) ShowCongrats(result);
        else UIManager.instance.ShowPlayMenu();
    }
}
