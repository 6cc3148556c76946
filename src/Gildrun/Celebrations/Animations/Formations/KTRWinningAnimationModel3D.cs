using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>
/// The cards form a sculpture that turns in space. It is read from a model, or built by a kind in <see cref="PlaceCards"/>. How the
/// cards of a model come, how it moves and how they leave is left to chance.
/// </summary>
public partial class KTRWinningAnimationModel3D : KTRWinningAnimationCascade
{
    protected enum BeginType { DEAL, BUILDUP, POPINTOEXISTENCE, FLYIN }

    protected enum EndType { VERTICALSPLIT, FLYINALLDIRECTIONS, POPOUTOFEXISTENCE, FADEOUT }

    // In degrees.
    const float AngleOfView = 40;

    // In units of a model, the height that a sculpture may have; and the share of the playfield that it takes.
    const float ModelHeight = 87.5f, ModelShare = 0.8f;

    // In sizes of the playfield: surely out of the window.
    const float LeavingDistance = 1.4f;

    readonly string? model;
    readonly EndType endType;

    /// <summary>Looks at the cards while they play, from where their table seems to lie as always.</summary>
    protected Camera viewer = null!;

    protected BeginType beginType;

    public KTRWinningAnimationModel3D(string model) : this()
    {
        (this.model, autoAdjustCoordScale) = (model, false);
        (beginType, performanceType, endType) = (Dice.Any<BeginType>(), Dice.Any<PerformanceType>(), Dice.Any<EndType>());
        if (beginType != BeginType.FLYIN) return;

        (performanceType, endType) = (PerformanceType.SPIN, EndType.FLYINALLDIRECTIONS);
        (beginDuration, performanceDuration) = (FlightTime, 1);
    }

    /// <summary>For kinds that build their sculpture, in pixels: its cards are dealt to their places, and it turns slowly, and they leave to both sides.</summary>
    protected KTRWinningAnimationModel3D() => (animationIs3D, beginDuration, endDuration, performanceType) = (true, 2, 0.75f, PerformanceType.SPIN);

    protected override bool hasOwnCamera => true;

    public override string GetAdditionalDescription() => $" (beginType={beginType}, performType={performanceType}, endType={endType})";

    protected override void PlaceCards()
    {
        cardDestinations.AddRange(KTRWinningAnimationModel3DParser.ParseModel(model!, deck));
        foreach (var place in cardDestinations) place.scale *= KTRWinningAnimationModel3DParser.MODEL_3D_CARD_HEIGHT / cardRect.Height;
    }

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;

        ResetSpinSpeeds(SlowSpin);
        AddViewer();
        base.StartSequence(onComplete);
    }

    protected override void PositionCardsForBeginning()
    {
        foreach (var place in cardDestinations) place.card.Transform.LocalPosition = Vector3.Zero;
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var card = place.card.Transform;
        var away = playfieldRect.Size * LeavingDistance;
        var (sine, cosine) = MathF.SinCos(Dice.Next(0, MathF.Tau));
        switch (endType)
        {
            case EndType.VERTICALSPLIT:
                away.X *= cardDestinations.IndexOf(place) % 2 == 0 ? 1 : -1;
                Track(card.MoveTo(card.LocalPosition + new Vector3(away.X, 0, 0), endDuration, Easing.IOSEaseInOut));
                break;
            case EndType.FLYINALLDIRECTIONS:
                Track(card.MoveTo(card.LocalPosition + new Vector3(cosine, sine, 0) * away.Length(), endDuration, Easing.IOSEaseInOut));
                break;
            case EndType.POPOUTOFEXISTENCE:
                Track(card.TurnTo(Vector3.Zero, endDuration, Easing.IOSEaseInOut));
                Track(card.ScaleTo(Vector3.Zero, endDuration, Easing.IOSEaseInOut));
                break;
            default:
                Run(new KTRVertexColorTweener(Color.White, Color.White.WithAlpha(0), place.card.cardComponents!.Mesh, new(endDuration, Easing: Easing.IOSEaseInOut)));
                break;
        }
    }

    protected override void Cleanup(bool performCallback)
    {
        if (viewer.Exists()) viewer.Object.Destroy();
        base.Cleanup(performCallback);
    }

    void AddViewer()
    {
        var table = KTRGameManagerBase.instance.gameCamera;
        var distance = table.HalfHeight / MathF.Tan(float.DegreesToRadians(AngleOfView / 2));
        viewer = new SceneObject("Viewer", deck.Object.Parent).Add<Camera>(camera =>
        {
            camera.CopySettings(table);
            (camera.AngleOfView, camera.Layers, camera.Clear) = (AngleOfView, 1u << frontLayer, CameraClear.Nothing);
            (camera.Depth, camera.Near, camera.Far) = (cameraDepth, 1, 10 * distance);
        });
        viewer.Transform.Position = table.Transform.Position with { Z = -distance };
    }
}
