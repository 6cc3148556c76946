using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>
/// Reads which place each card has in a sculpture. A line tells the card, its place, its turn about three axes in radians and its
/// scale along them. In a model z goes up, and y away from the viewer.
/// </summary>
static class KTRWinningAnimationModel3DParser
{
    /// <summary>Of a card whose scale is 1, in units of the model.</summary>
    public const float MODEL_3D_CARD_HEIGHT = 64;

    const int Fields = 10;

    /// <summary>The cards up to the first line that can't be read.</summary>
    public static List<KTRWinningAnimationCardDestination> ParseModel(string text, KTRDeck deck)
    {
        var places = new List<KTRWinningAnimationCardDestination>();
        try
        {
            foreach (var line in text.TrimEnd().Split('\n')) places.Add(ParseLine(line, deck));
        }
        catch (InvalidDataException exception)
        {
            KTRLogger.LogErrorFormat("Error parsing Model3D: {0}", exception);
        }
        return places;
    }

    static KTRWinningAnimationCardDestination ParseLine(string line, KTRDeck deck)
    {
        var fields = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        if (fields.Length < Fields) throw new InvalidDataException($"\"{line}\" does not say where a card lies");

        var place = KTRWinningAnimationCardDestination.ForCode(fields[0], deck);
        var turn = ReadVector(fields, 4) * (180 / MathF.PI);
        (place.position, place.scale) = (Upright(ReadVector(fields, 1)), Upright(ReadVector(fields, 7)));
        place.rotation = Angles.About(Vector3.UnitY, -turn.Z) * Angles.About(Vector3.UnitZ, -turn.Y) * Angles.About(Vector3.UnitX, -turn.X);
        return place;
    }

    static Vector3 ReadVector(string[] fields, int first) => new(fields[first].ToFloat(0), fields[first + 1].ToFloat(0), fields[first + 2].ToFloat(0));

    static Vector3 Upright(Vector3 vector) => new(vector.X, vector.Z, vector.Y);
}
