using System.Security.Cryptography;

namespace Gildrun.CardGame;

/// <summary>All looks from which the cards of a game are drawn.</summary>
public sealed class CardArt(KTRCardFaceDefinition face, KTRResourceDefinition back, KTRCardShadowDefinition shadow, params KTRResourceDefinition[] extras)
{
    public KTRCardFaceDefinition Face => face;
    public KTRResourceDefinition Back => back;
    public KTRCardShadowDefinition Shadow => shadow;

    /// <summary>All that are drawn in the size of a card.</summary>
    public IReadOnlyList<KTRResourceDefinition> CardSized { get; } = [face, back, .. extras];

    /// <summary>Tells whether anything was drawn differently before, be it other looks or other pictures under the same names.</summary>
    public string Digest => field ??= ReadDigest();

    /// <summary>Takes long once; all pictures can be drawn quickly then.</summary>
    public void ReadAhead()
    {
        foreach (var look in CardSized) look.ReadAhead();
        shadow.ReadAhead();
    }

    string ReadDigest()
    {
        using var digest = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var look in CardSized.Append(shadow))
            foreach (var name in look.GetResourceFileNames()) digest.AppendData(look.LoadDrawing(name) ?? []);
        return Convert.ToHexStringLower(digest.GetHashAndReset());
    }
}
