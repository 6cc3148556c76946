namespace Gildrun.CardGame;

/// <summary>Moves in their short form, as the texts of deals hold them.</summary>
public sealed class KTRMiniMoveList
{
    public List<KTRMiniMoveData> data = [];
}
