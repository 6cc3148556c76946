namespace Gildrun.Celebrations;

/// <summary>The cards stand around a drum, a row for each suit, and it turns.</summary>
public class KTRWinningAnimationOutsideCylinder : KTRWinningAnimationModel3D
{
    const int Rows = 4, Columns = 13;

    // Between the cards of a row, in their widths.
    const float Distance = 1.05f;

    public KTRWinningAnimationOutsideCylinder() => beginDuration = 1;

    /// <summary>Which way the cards of the drum show their faces.</summary>
    protected virtual Quaternion Facing => Quaternion.Identity;

    protected override void PlaceCards()
    {
        var radius = Columns * Distance * cardRect.Width / MathF.Tau;
        for (var i = 0; i < cards.Count; i++)
        {
            var turn = Angles.About(Vector3.UnitY, 360f * (i % Columns) / Columns);
            var place = AddPlace(cards[i]);
            place.position = Vector3.Transform(new(0, cardRect.Height * ((Rows - 1) / 2f - i / Columns), -radius), turn);
            place.rotation = turn * Facing;
        }
    }
}
