using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>The cards play an old game: small ones stand in rows, and others hit them.</summary>
public abstract class KTRWinningAnimationArcade : KTRWinningAnimationCascade
{
    protected const float SmallScale = 0.5f;

    // Room that a small card takes, with the gap to the next one, in sizes of a card.
    protected const float Pitch = 0.625f;

    protected int columns { get; private set; } = 1;

    /// <summary>The small cards that were not hit yet, row by row from the top.</summary>
    protected readonly List<KTRWinningAnimationCardDestination> targets = [];

    protected KTRWinningAnimationArcade() => (autoAdjustCoordScale, beginDuration) = (false, 1);

    /// <summary>Close rows over half the width of the playfield; fewer than wanted when they would hold too many cards.</summary>
    /// <param name="aside">How far right of the first quarter of the playfield the first column stands.</param>
    /// <param name="below">How far below the upper edge the first row stands.</param>
    protected void AddRows(int rows, int mostCards, float aside, float below)
    {
        var step = cardRect.Size * Pitch;
        var perRow = Math.Clamp((int)(playfieldRect.Width / (2 * step.X)), 1, mostCards);
        AddGrid(Math.Clamp(mostCards / perRow, 1, rows), perRow, step, new((perRow * step.X - playfieldRect.Width) / 2 + aside, playfieldRect.Height / 2 - below));
    }

    /// <param name="first">Where the card in the upper left corner stands.</param>
    protected void AddGrid(int rows, int cardsPerRow, Vector2 step, Vector2 first)
    {
        targets.Clear();
        columns = cardsPerRow;
        for (var i = 0; i < rows * columns; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            targets.Add(AddSmallCard(first + step * new Vector2(column, -row), SmallScale));
        }
    }

    /// <summary>Takes the next card that has no place yet.</summary>
    protected KTRWinningAnimationCardDestination AddSmallCard(Vector2 at, float scale)
    {
        var place = AddPlace(cards[cardDestinations.Count]);
        (place.position, place.scale) = (new(at, 0), new(scale, scale, 1));
        return place;
    }

    /// <summary>Whether a small card lies within reach; the lowest such card vanishes.</summary>
    protected bool TryHit(Vector2 at, Vector2 reach)
    {
        for (var i = targets.Count - 1; i >= 0; i--)
        {
            var distance = Vector2.Abs(PlaceOf(targets[i]) - at);
            if (distance.X > reach.X || distance.Y > reach.Y) continue;

            Hit(i);
            return true;
        }
        return false;
    }

    protected void Hit(int target)
    {
        Hide(targets[target]);
        targets.RemoveAt(target);
    }

    protected static void Hide(KTRWinningAnimationCardDestination place) => place.card.SetVisibility(false, alsoSetShadowVisibility: false);

    protected static Vector2 PlaceOf(KTRWinningAnimationCardDestination place) => new(place.destination.LocalPosition.X, place.destination.LocalPosition.Y);

    /// <summary>Row after row leaves, to the right and to the left in turn.</summary>
    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var goesRight = cardDestinations.IndexOf(place) / columns % 2 == 0;
        Leave(place, new(2 * (goesRight ? screenRect.Width : -screenRect.Width), 0));
    }

    protected void Leave(KTRWinningAnimationCardDestination place, Vector2 way)
    {
        var card = place.card.Transform;
        Track(card.MoveTo(card.LocalPosition + new Vector3(way, 0), endDuration));
    }
}
