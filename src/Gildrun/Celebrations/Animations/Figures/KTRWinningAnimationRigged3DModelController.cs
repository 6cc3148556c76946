using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Services;
using static Gildrun.CardGame.KTRCard;

namespace Gildrun.Celebrations;

/// <summary>A figure with a camera of its own. It wears the cards that the player has chosen, also when they change while it dances.</summary>
public sealed class KTRWinningAnimationRigged3DModelController : Component
{
    // What the slots for cards show: the back, cards that the figure chooses itself, and the standard deck; all others show any card.
    internal const int CARD_BACK_FACE_ID = 0, FirstOfDeck = 10;
    const int CUSTOM_CARD_1_FACE_ID = 1, CUSTOM_CARD_4_FACE_ID = 4;

    // Pixels of the clear border that are shown along, so that the edges of cards are smooth.
    const float Border = 2;

    CardCorner[] processedUVInfo = [];
    (Suit Suit, Rank Rank)[] cardFaceArray = [];
    bool outroBegan;

    /// <summary>Turned, grown and slid out; below it the model, which is moved aside when there are two.</summary>
    public Transform parentTransform { get; set; } = null!;
    public Transform rigged3DModelTransform { get; set; } = null!;
    public Camera animationCamera { get; set; } = null!;
    public SkinnedMeshRenderer meshRenderer { get; set; } = null!;
    public ClipPlayer animationComponent { get; set; } = null!;

    public float outroSlideDistance { get; set; } = 8;
    public float introTime { get; set; } = 0.5f;
    public float outroTime { get; set; } = 0.5f;

    /// <summary>Any cards in place of the standard deck.</summary>
    public bool randomizeNormalCards { get; set; } = true;

    /// <summary>Up to four; what is none is left to chance.</summary>
    public (Suit Suit, Rank Rank)[] customCards { get; set; } = [];

    static KTRCardLoader cardLoader => KTRGameManagerBase.instance.cardLoader;

    /// <summary>Takes the model out of its bare code, and dresses it.</summary>
    public void InitializeCardModel()
    {
        processedUVInfo = [.. meshRenderer.OwnMesh.Coordinates!.Select(CardCorner.FromCode)];
        cardFaceArray = [.. Enumerable.Range(0, processedUVInfo.Max(static corner => corner.Slot) + 1).Select(ChooseCard)];
        cardLoader.onCardAtlasChanged.Subscribe(ApplyAtlasToMesh);
        ApplyAtlasToMesh();
    }

    public void RotateAroundY(float degrees) => parentTransform.LocalRotation *= Angles.About(Vector3.UnitY, degrees);

    /// <summary>Lets the figure stand in the middle of the playfield, as much smaller as that is.</summary>
    public void PositionAndScaleToFitRects(Rect screenRect, Rect playfieldRect)
    {
        animationCamera.LensShift = (screenRect.Center - playfieldRect.Center) / (screenRect.Size / 2);
        // What the camera sees of the figure must fit into the shorter side of the window; its angle counts for the height.
        Zoom(MathF.Min(playfieldRect.Width, playfieldRect.Height) / screenRect.Height);
    }

    /// <summary>Makes everything look larger by this factor.</summary>
    public void Zoom(float factor) =>
        animationCamera.AngleOfView = 2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(animationCamera.AngleOfView / 2)) / factor));

    /// <summary>How much of the world the camera sees at the place of the figure, from the left to the right.</summary>
    public float ViewWidth
    {
        get
        {
            var middle = animationCamera.WorldToScreen(parentTransform.Position);
            return Vector3.Distance(animationCamera.ScreenToWorld(middle with { X = 0 }), animationCamera.ScreenToWorld(middle with { X = animationCamera.PixelWidth }));
        }
    }

    /// <summary>Makes room for another figure, as far away on the other side.</summary>
    public void MoveAside(float distance)
    {
        // Whichever way the figure is turned.
        var aside = parentTransform.VectorToLocal(new(distance, 0, 0));
        rigged3DModelTransform.LocalPosition = aside;
        animationComponent.Get<Puppet>()!.Middle = -aside;
    }

    public void PlayAnimation(Clip clip, float duration, Action? outroFinished)
    {
        animationComponent.Add(clip, "clip");
        animationComponent.Play("clip");
        parentTransform.LocalScale = new(1, 0, 1);
        parentTransform.ScaleTo(Vector3.One, introTime, Easing.QuadOut);
        PlayOutro(duration - outroTime, outroFinished);
    }

    /// <summary>Slides the figure out of the window. One that is on its way already goes on.</summary>
    public void PlayOutro(float delay, Action? outroFinished)
    {
        if (outroBegan) return;

        // It takes the place of one that is still waiting.
        parentTransform.MoveTo(new(outroSlideDistance, 0, 0), outroTime, Easing.QuadIn, delay, outroFinished)?.onTweenBegan += () => outroBegan = true;
    }

    protected override void OnDestroyed() => cardLoader.onCardAtlasChanged.Unsubscribe(ApplyAtlasToMesh);

    void ApplyAtlasToMesh()
    {
        var looks = GameManager.instance.gameLogic;
        var (mesh, texture) = (meshRenderer.OwnMesh, cardLoader.atlasTexture!);
        meshRenderer.OwnMaterial.Texture = texture;
        var back = cardLoader.FindImage(looks.currentCardBack.resourceName) ?? FindFace(Suit.Spades, Rank.Ace);
        var border = new Vector2(Border) / texture.Size;
        var coordinates = mesh.Coordinates!;
        for (var i = 0; i < coordinates.Length; i++)
        {
            var (slot, corner) = processedUVInfo[i];
            var image = slot == CARD_BACK_FACE_ID ? back : FindFace(cardFaceArray[slot].Suit, cardFaceArray[slot].Rank);
            coordinates[i] = image.Min + corner * image.Size + (2 * corner - Vector2.One) * border;
        }
        mesh.Coordinates = coordinates;

        Rect FindFace(Suit suit, Rank rank) => cardLoader.FindImage(looks.currentCardFace.FormatCardFaceName(suit, rank)) ?? default;
    }

    (Suit, Rank) ChooseCard(int slot)
    {
        var (suit, rank) = slot switch
        {
            >= CUSTOM_CARD_1_FACE_ID and <= CUSTOM_CARD_4_FACE_ID => customCards.ElementAtOrDefault(slot - CUSTOM_CARD_1_FACE_ID),
            >= FirstOfDeck and < FirstOfDeck + 52 when !randomizeNormalCards => ((Suit)((slot - FirstOfDeck) / 13 + 1), (Rank)((slot - FirstOfDeck) % 13 + 1)),
            _ => default,
        };
        return (suit == Suit.None ? GetRandomSuit() : suit, rank == Rank.None ? GetRandomRank(Rank.King) : rank);
    }
}
