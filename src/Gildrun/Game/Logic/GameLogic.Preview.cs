using Gildrun.Celebrations;

namespace Gildrun.Game;

// Winning animations that the player wants to see again.
public sealed partial class GameLogic
{
    /// <summary>Clears the table for an animation, which is ready to play then.</summary>
    public KTRWinningAnimationBase PrepareCardsForWinningAnimationPreview(KTRWinningAnimationObject kind, float timeLimit)
    {
        hintManager.ClearHints();
        var animation = kind.GetWinningAnimation();
        (animation.isDisplayingPreview, animation.canBeSkipped) = (true, false);
        return MakeWinningAnimation(animation, playfield.ShowPreviewDeck(currentCardFace, currentCardBack), timeLimit);
    }

    /// <summary>Gives the table back to the game in progress.</summary>
    public void ResetCardsAfterWinningAnimationPreview() => playfield.HidePreviewDeck();
}
