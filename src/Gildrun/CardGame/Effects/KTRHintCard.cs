namespace Gildrun.CardGame;

/// <summary>A likeness of a card that shows the player where it can go.</summary>
public sealed class KTRHintCard : KTRCard
{
    public KTRHintCardGlow hintGlow { get; private set; } = null!;

    /// <summary>Made where the card lies, on the same side.</summary>
    public static KTRHintCard CreateHintCardFromSource(KTRCard sourceCard, Material hintGlowMaterial)
    {
        var hint = new SceneObject("Hint_" + sourceCard.Name, sourceCard.Object.Parent).Add<KTRHintCard>();
        hint.SetCardGeometry(hint.Object.Add<MeshRenderer>());
        CopyCard(sourceCard, hint);
        hint.hintGlow = KTRHintCardGlow.CreateHintCardGlow(hintGlowMaterial, hint.Object);
        return hint;
    }

    public override string ToString() => $"[KTRHintCard: rank={rank}, suit={suit}]";
}
