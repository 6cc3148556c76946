using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>Gives cards their shape and their pictures. They all share one material and one shadow.</summary>
/// <param name="deck">The name of the deck, for its files; none for that of the table.</param>
public sealed class KTRCardLoader(string deck = "")
{
    public const float DEFAULT_CARD_HEIGHT = 1;

    // Fingers often land just beside a card.
    const float colliderScaleFactor = 1.17f;

    const float CardWidth = KTRPlayfieldPositioner.CARD_WIDTH_HEIGHT_RATIO * DEFAULT_CARD_HEIGHT;

    // Enough to lie behind its own card and before the next one.
    const float ShadowDepth = 0.005f;

    static readonly ushort[] CARD_TRIANGLES = [0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7];

    // A ring of four strips, seen from both sides.
    static readonly ushort[] ringTriangles =
    [
        0, 1, 2, 1, 3, 2, 2, 3, 5, 2, 5, 4, 4, 5, 7, 4, 7, 6, 0, 6, 1, 7, 1, 6,
        0, 2, 1, 1, 2, 3, 5, 3, 2, 5, 2, 4, 7, 5, 6, 6, 5, 4, 0, 7, 6, 0, 1, 7,
    ];

    readonly Material cardDefaultMaterial = new(ShaderProgram.CutOut) { Name = "Cards" };
    readonly Mesh sharedShadowMesh = new() { Name = "SharedShadowMesh" };
    readonly KTRCardAtlasLoaderLogic loaderLogic = new(deck);

    /// <summary>The cards must take their pictures anew.</summary>
    public readonly KTREvent onCardAtlasChanged = new();

    /// <summary>Where all pictures are.</summary>
    public Texture? atlasTexture => loaderLogic.cardAtlas.atlasTexture;

    /// <summary>Provides the pictures in the size in which the cards are shown, in pixels.</summary>
    public void LoadForLayout(CardArt art, Vector2 cardSize)
    {
        if (!loaderLogic.LoadForLayout(art, (int)MathF.Round(cardSize.X), (int)MathF.Round(cardSize.Y))) return;

        cardDefaultMaterial.Texture = loaderLogic.cardAtlas.atlasTexture;
        UpdateShadowMesh(art.Shadow);
        onCardAtlasChanged.Trigger();
    }

    /// <summary>To be called when none of the cards is left.</summary>
    public void Unload() => loaderLogic.Unload();

    /// <summary>Gives a card its two sides, one unit high, and its shadow. Their pictures follow.</summary>
    public void CreateCard(KTRCard card)
    {
        const float right = CardWidth / 2, top = DEFAULT_CARD_HEIGHT / 2;
        var mesh = new Mesh
        {
            Vertices =
            [
                new(-right, -top, 0), new(-right, top, 0), new(right, top, 0), new(right, -top, 0),
                new(right, -top, 0), new(right, top, 0), new(-right, top, 0), new(-right, -top, 0),
            ],
            Triangles = CARD_TRIANGLES,
            Coordinates = new Vector2[8],
        };
        card.SetCardGeometry(card.Object.Add<MeshRenderer>(renderer => (renderer.Mesh, renderer.Material) = (mesh, cardDefaultMaterial)));
        card.Object.Add<HitBox>(box => box.Size = new(CardWidth * colliderScaleFactor, DEFAULT_CARD_HEIGHT * colliderScaleFactor, 1));
        var shadow = new SceneObject("Shadow", card.Object);
        card.SetShadowGeometry(shadow.Add<MeshRenderer>(renderer =>
            (renderer.Mesh, renderer.Material, renderer.DepthBias) = (sharedShadowMesh, cardDefaultMaterial, ShadowDepth)));
    }

    public void SetCardImage(KTRCard card, Side side, KTRResourceDefinition look) =>
        SetCardImageWithResourceName(card, side, look is KTRCardFaceDefinition face ? face.FormatCardFaceName(card.suit, card.rank) : look.resourceName);

    public void SetCardImageWithResourceName(KTRCard card, Side side, string resourceName)
    {
        if (loaderLogic.cardAtlas[resourceName] is not { spriteRect: var place }) return;

        var mesh = card.cardComponents!.Mesh!;
        var coordinates = mesh.Coordinates!;
        var first = (int)side * 4;
        coordinates[first] = place.Min;
        coordinates[first + 1] = new(place.Left, place.Top);
        coordinates[first + 2] = place.Max;
        coordinates[first + 3] = new(place.Right, place.Bottom);
        mesh.Coordinates = coordinates;
    }

    /// <summary>The place of a picture in the texture; null, which is logged, when there is none.</summary>
    public Rect? FindImage(string resourceName) => loaderLogic.cardAtlas[resourceName]?.spriteRect;

    /// <summary>Shows one of the pictures on something that is no card, one unit high as well.</summary>
    public void SetQuadImage(MeshRenderer target, string resourceName)
    {
        if (loaderLogic.cardAtlas[resourceName] is not { spriteRect: var place }) return;

        target.Material = cardDefaultMaterial;
        target.Mesh = KTRUtil.CreateSimpleQuadMesh(CardWidth, DEFAULT_CARD_HEIGHT, place);
    }

    void UpdateShadowMesh(KTRCardShadowDefinition shadow)
    {
        if (loaderLogic.cardAtlas[shadow.resourceName] is not { spriteRect: var place }) return;

        var size = new Vector2(KTRPlayfieldPositioner.CARD_SHADOW_WIDTH_HEIGHT_RATIO, 1) * KTRPlayfieldPositioner.CARD_SHADOW_HEIGHT;
        var hole = shadow.emptyMiddlePercent;
        // From the upper left, each outer corner before its inner one, against the clock.
        Vector2[] corners = [new(0, 0), hole.Min, new(0, 1), new(hole.Left, hole.Top), new(1, 1), hole.Max, new(1, 0), new(hole.Right, hole.Bottom)];
        sharedShadowMesh.Vertices = [.. corners.Select(corner => new Vector3(shadow.posOffset + (corner - new Vector2(0.5f)) * size * new Vector2(1, -1), 0))];
        sharedShadowMesh.Coordinates = [.. corners.Select(corner => new Vector2(place.X + corner.X * place.Width, place.Top - corner.Y * place.Height))];
        sharedShadowMesh.Triangles = ringTriangles;
    }
}
