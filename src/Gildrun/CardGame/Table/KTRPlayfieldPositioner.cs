using Gildrun.Ui;

namespace Gildrun.CardGame;

/// <summary>Knows where everything lies on the table. Its units are pixels, from the middle of the window.</summary>
public abstract class KTRPlayfieldPositioner(KTRPlayfield playfield)
{
    public const float CARD_WIDTH_HEIGHT_RATIO = 0.6666667f;
    public const float CARD_SHADOW_HEIGHT = 1.109375f;
    public const float CARD_SHADOW_WIDTH_HEIGHT_RATIO = 0.6806033f;

    const int SmallScreen = 650;

    // Keeps what is whole but for the last digit from being rounded to the next pixel.
    const float RoundingNoise = 0.001f;

    /// <summary>What the table's camera sees.</summary>
    public Rect cameraRect { get; private set; }

    /// <summary>A card in the middle of the table.</summary>
    public Rect cardRect { get; private set; }

    /// <summary>The height of a card, by which its object is scaled.</summary>
    public float cardScale
    {
        get;
        protected set
        {
            field = value;
            var size = new Vector2(CARD_WIDTH_HEIGHT_RATIO, KTRCardLoader.DEFAULT_CARD_HEIGHT) * value;
            cardRect = new(-size / 2, size);
        }
    }

    public bool IsPortrait() => cameraRect.Width < cameraRect.Height;

    /// <summary>A whole pixel: the next lower one in small windows, the next higher one in others.</summary>
    public static float GetPixelAlignedCoord(float coord) =>
        Math.Min(Screen.Width, Screen.Height) < SmallScreen ? MathF.Floor(coord + RoundingNoise) : MathF.Ceiling(coord - RoundingNoise);

    public static Vector3 GetPixelAlignedVector(float x, float y, float z) => new(GetPixelAlignedCoord(x), GetPixelAlignedCoord(y), z);

    /// <summary>Just below the window, in its middle.</summary>
    public Vector3 GetDealStartingPosition() => new(cameraRect.Center.X, cameraRect.Bottom - 0.75f * cardRect.Height, 0);

    /// <summary>The window without the bars along its edges.</summary>
    public virtual Rect GetPlayfieldRect() => cameraRect;

    public float ConvertCanvasSpaceScalarToPlayfieldSpace(float scalar) => scalar * cameraRect.Height / KTRUIManager.instance.GetCanvasSize().Y;

    public void CalcCameraRect()
    {
        var height = playfield.gameCamera.HalfHeight * 2;
        var size = new Vector2(height * Screen.Width / Screen.Height, height);
        cameraRect = new(-size / 2, size);
    }

    /// <summary>Finds the size of the cards and places all piles.</summary>
    public abstract void LayoutCardStacks();
}
