using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>The cards that have left the table. Those who make them fly hide them.</summary>
public sealed class GildrunFoundationCardStack : KTRCardStack
{
    public GildrunFoundationCardStack() => type = StackType.FOUNDATION;

    protected override bool ControlCardVisibility => false;
}
