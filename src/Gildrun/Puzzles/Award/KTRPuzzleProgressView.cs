using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Puzzles;

/// <summary>
/// Shows how a won piece finds its place, and a picture that is finished by it. One movement follows another, and each shows no more
/// than its moment: so all can be cut short, and fits into the window whenever that changes.
/// </summary>
public sealed class KTRPuzzleProgressView : Component
{
    public enum AwardAnimStage
    {
        NOT_RUNNING = 0,
        /// <summary>The piece appears, the picture comes to meet it, and it flies to its place.</summary>
        INTRO = 1,
        /// <summary>The picture leaves.</summary>
        OUTRO_INCOMPLETE = 2,
        /// <summary>The picture is finished, and stays until the player has seen enough.</summary>
        OUTRO_COMPLETE = 3,
    }

    const float SlideWay = 0.3f;
    const float WordsLift = 0.36f;
    const float RoomForWords = 200;
    const float SecondsToFit = 0.25f;

    // What is shown at which second, from when the piece appears.
    const float Appears = 1.5f;
    static readonly Curve popsIn = new(new CurveKey(0, 0.2f), new(0.28f, 1.1f), new(0.45f, 1));
    static readonly Curve wordsCome = new(new CurveKey(0, 0), new(0.28f, 1.06f), new(0.45f, 1), new(1.05f, 1), new(1.25f, 0));
    static readonly Curve boardComes = Curve.EaseInOut(1.05f, 0, Appears, 1);
    // Drawing the picture takes longer than a frame. Nothing moves then.
    const float Draws = 0.95f;

    const float Flies = 0.6f;
    static readonly Curve onItsWay = Curve.EaseInOut(0.05f, 0, Flies, 1);

    const float Lands = 0.4f;
    static readonly Curve flash = new(new CurveKey(0, 0), new(0.12f, 0.5f), new(Lands, 0));

    // It can be seen for a moment before it leaves.
    const float Stays = 0.5f, Slides = 0.35f;

    // A finished picture.
    const float Unveils = 1.2f;
    static readonly Curve cuts = Curve.Linear(0, 1, 0.5f, 0);
    // It covers the hole in the picture until that has gone.
    static readonly Curve lastCut = Curve.Linear(0.45f, 1, 0.75f, 0);
    static readonly Curve shine = new(new CurveKey(0.1f, 0), new(0.5f, 0.2f), new(1.1f, 0));
    static readonly Curve praise = new(new CurveKey(0.65f, 0), new(0.95f, 1.06f), new(Unveils, 1));
    static readonly Curve nameComes = Curve.Linear(0.7f, 0, Unveils, 1);
    // Nobody may answer for hours.
    const int TimesToGlow = 10;

    // Of a piece that is twice as large, so high does it hover.
    static readonly Vector2 shadowWay = new(42, -90);

    public UIRect puzzleContainer = null!;
    public Picture board = null!;
    public Picture complete = null!;
    public Picture piece = null!, pieceShadow = null!;
    public Label awardText = null!;
    public Group puzzleName = null!;
    public Label puzzleNameText = null!;
    public Particles pieceAwardParticleSystem = null!, pieceAwardLandingParticleSystem = null!;
    public Particles puzzleCompleteParticleSystem = null!, puzzleCompleteLoopParticleSystem = null!;

    /// <summary>Fades what belongs together.</summary>
    public Group everything = null!, boardGroup = null!;

    KTRPuzzleUpdateResult result = null!;
    Action<float> show = static _ => { };
    float moment;
    KTRTweenerBase? movement;
    KTRCountdownTimer? redraw;
    KTRAudioRequest? puzzleCompleteLoopAudioRequest;
    bool isCutShort;

    public AwardAnimStage awardAnimStage { get; private set; }

    /// <summary>The picture is finished and can be seen whole.</summary>
    public Action? Completed { get; set; }

    /// <summary>All is over, and nothing is left to see.</summary>
    public Action? Ended { get; set; }

    /// <summary>Of a picture that is not finished yet.</summary>
    public static float GetPuzzleAwardAnimationDuration() => Appears + Flies + Lands + Stays + Slides;

    public void StartPieceAwardAnimationSequence(KTRPuzzleUpdateResult award)
    {
        (result, awardAnimStage) = (award, AwardAnimStage.INTRO);
        DrawPiece();
        awardText.Text = KTRLocalization.Get(LocKey.KTR.PUZZLE_PIECE_EARNED_MESSAGE);
        puzzleNameText.Text = KTRLocalization.Get(Progress.puzzleDescriptor.puzzleDescription);
        (puzzleName.Alpha, complete.Enabled) = (0, false);
        Sounds.puzzlePieceAwarded.Play();
        Play(pieceAwardParticleSystem);
        Run(Appears, ShowAppearing, Fly);
    }

    /// <summary>For a player who has seen enough: goes on to the picture, and then to the end. A finished picture stays.</summary>
    public void AdvanceAnimation()
    {
        if (awardAnimStage is AwardAnimStage.NOT_RUNNING or AwardAnimStage.OUTRO_COMPLETE) return;

        isCutShort = true;
        for (var stage = awardAnimStage; awardAnimStage == stage;) movement!.Remove(tweenValueToEnd: true, callOnComplete: true);
        isCutShort = false;
    }

    /// <summary>Moves the finished picture out of sight, or back.</summary>
    public void StartPuzzleSlideOutAnimations(bool reverseAnimation, Action? then = null)
    {
        if (reverseAnimation) Glow();
        else Rest();
        Slide(isLeaving: !reverseAnimation, delay: 0, then);
    }

    /// <summary>Gives the picture this size. It is drawn anew once the window rests.</summary>
    public void Fit(Vector2 size)
    {
        puzzleContainer.SizeOffset = size;
        if (awardAnimStage == AwardAnimStage.NOT_RUNNING) return;

        show(moment);
        redraw?.Stop();
        redraw = KTRTimerManager.instance.StartCountdownTimer(SecondsToFit, _ => Draw());
    }

    protected override void OnDestroyed()
    {
        awardAnimStage = AwardAnimStage.NOT_RUNNING;
        movement?.Remove();
        redraw?.Stop();
        Rest();
        Free();
    }

    static KTRCoreAudioHooks Sounds => KTRCoreAudioHooks.instance;

    KTRPuzzleProgress Progress => result.puzzleProgress!;
    Vector2 Size => puzzleContainer.SizeOffset;

    /// <summary>Where the piece belongs, from the middle of the picture.</summary>
    Rect Place => PieceCutter.AreaOf(Progress.puzzleShape, result.pieceAddedIndex, Size).Moved(-Size / 2);

    void Fly()
    {
        if (!isCutShort) Sounds.puzzlePieceLanding.Play();
        Run(Flies, ShowFlying, Land);
    }

    void Land()
    {
        (Progress.IsCompleted() ? Sounds.puzzlePieceLandedComplete : Sounds.puzzlePieceLandedIncomplete).Play();
        pieceAwardLandingParticleSystem.Rect.AnchoredPosition = Place.Center;
        Play(pieceAwardLandingParticleSystem);
        Run(Lands, ShowLanding, StartFinalStageOfAnimations);
    }

    void StartFinalStageOfAnimations()
    {
        if (Progress.IsCompleted())
        {
            awardAnimStage = AwardAnimStage.OUTRO_COMPLETE;
            awardText.Text = KTRLocalization.Get(LocKey.KTR.PUZZLE_BACKGROUND_EARNED);
            complete.Enabled = true;
            Play(puzzleCompleteParticleSystem);
            Glow();
            Run(Unveils, ShowUnveiling, () => Completed?.Invoke());
            return;
        }
        awardAnimStage = AwardAnimStage.OUTRO_INCOMPLETE;
        Slide(isLeaving: true, Stays, () =>
        {
            awardAnimStage = AwardAnimStage.NOT_RUNNING;
            Ended?.Invoke();
        });
    }

    void ShowAppearing(float time)
    {
        if (time >= Draws && !board.Texture.Exists()) DrawBoard();
        ShowPiece(Vector2.Zero, Apart * popsIn.At(time));
        (puzzleContainer.AnchoredPosition, boardGroup.Alpha) = (new(0, (boardComes.At(time) - 1) * SlideWay * Size.Y), boardComes.At(time));
        ShowWords(WordsLift * Size.Y, wordsCome.At(time));
    }

    // Round the corner of the picture on its side.
    void ShowFlying(float time)
    {
        var (way, end) = (onItsWay.At(time), Place.Center);
        var corner = Vector2.CopySign(Size / 2, end);
        var place = Vector2.Lerp(Vector2.Lerp(Vector2.Zero, corner, way), Vector2.Lerp(corner, end, way), way);
        ShowPiece(place, float.Lerp(Apart, 1, way));
    }

    void ShowLanding(float time)
    {
        ShowPiece(Place.Center, 1);
        Light(piece, flash.At(time));
    }

    void ShowUnveiling(float time)
    {
        ShowPiece(Place.Center, 1);
        (board.Color, piece.Color) = (Color.White.WithAlpha(cuts.At(time)), Color.White.WithAlpha(lastCut.At(time)));
        foreach (var picture in (ReadOnlySpan<Picture>)[piece, complete]) Light(picture, shine.At(time));
        puzzleName.Alpha = nameComes.At(time);
        // In wide windows there is little room above the picture.
        var room = (Rect.Size.Y - Size.Y) / 2;
        ShowWords((Size.Y + room) / 2, praise.At(time) * MathF.Min(1, room / RoomForWords));
    }

    /// <summary>How much larger the piece is while it hovers alone.</summary>
    float Apart => Size.Y / Place.Height / 2;

    void ShowPiece(Vector2 place, float scale)
    {
        piece.Rect.SizeOffset = pieceShadow.Rect.SizeOffset = Place.Size;
        piece.Rect.LocalScale = pieceShadow.Rect.LocalScale = new(scale, scale, 1);
        piece.Rect.AnchoredPosition = place;
        pieceShadow.Rect.AnchoredPosition = place + shadowWay * (scale - 1);
        pieceShadow.Enabled = scale > 1;
    }

    void ShowWords(float lift, float scale)
    {
        (awardText.Rect.AnchoredPosition, awardText.Rect.LocalScale) = (new(0, lift), new(scale, scale, 1));
        awardText.Enabled = scale > 0;
    }

    static void Light(Picture picture, float amount) => picture.Material!.Set("_ColorAdd", Color.White * amount);

    void Run(float seconds, Action<float> pose, Action then)
    {
        (show, moment) = (pose, 0);
        movement = new KTRGenericTweener((float progress) => show(moment = progress * seconds), new(seconds, OnComplete: then));
        pose(0);
        movement.Start();
    }

    void Slide(bool isLeaving, float delay, Action? then)
    {
        Rect.MoveTo(new(0, isLeaving ? -SlideWay * Size.Y : 0), Slides, Easing.IOSEaseInOut, delay);
        movement = everything.FadeTo(isLeaving ? 0 : 1, Slides, Easing.Linear, delay, then);
    }

    void Glow()
    {
        puzzleCompleteLoopAudioRequest ??= Sounds.puzzleCompleteLooping.Play(numTimesToPlay: TimesToGlow);
        Play(puzzleCompleteLoopParticleSystem);
    }

    void Rest()
    {
        KTRAudioManager.instance.StopRequest(puzzleCompleteLoopAudioRequest, callComplete: false);
        puzzleCompleteLoopAudioRequest = null;
        puzzleCompleteLoopParticleSystem.Stop();
    }

    static void Play(Particles particles)
    {
        if (!KTRUserSettings.Current.isReducedAnimationsEnabled) particles.Play();
    }

    void Draw()
    {
        Free();
        DrawPiece();
        DrawBoard();
    }

    void DrawPiece()
    {
        using var picture = NewPicture();
        piece.Texture = pieceShadow.Texture = picture.DrawPiece(result.pieceAddedIndex);
    }

    void DrawBoard()
    {
        using var picture = NewPicture();
        board.Texture = picture.DrawPieces(Progress.completedPieceList.Where(held => held != result.pieceAddedIndex));
        if (Progress.IsCompleted()) complete.Texture = picture.DrawWhole();
    }

    PuzzlePicture NewPicture() => new(Progress.puzzleDescriptor, Vector2.Round(Size * KTRUIManager.instance.GetCanvasScaleFactor()));

    void Free()
    {
        foreach (var picture in (ReadOnlySpan<Picture>)[piece, board, complete]) picture.Texture.OrNull()?.Destroy();
    }
}
