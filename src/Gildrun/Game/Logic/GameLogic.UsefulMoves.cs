using Gildrun.CardGame;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    /// <summary>The partner that a tapped card takes.</summary>
    public KTRCard? FindBestMatchForCard(KTRCard cardToMatch) => FindAllMatchesForCard(cardToMatch).FirstOrDefault();

    public override bool IsOutOfMoves() => false;

    /// <summary>Whether no move is left that brings the player on.</summary>
    public bool IsOutOfUsefulMoves() => false;

    public void OnOutOfUsefulMoves() { }

    protected override bool ShouldShowOutOfMovesMessage() => false;
}
