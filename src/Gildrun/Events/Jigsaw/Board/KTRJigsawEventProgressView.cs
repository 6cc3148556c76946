/*
 * Builds and lays out the world in which the jigsaw is seen: its own camera, the table, the ground
 * of the board and the pieces. Make creates it for a week, and ShowPuzzleView must then supply the
 * areas before any pose is asked for, as slots and board places are computed from them. The pieces
 * of a picture are made by ViewOf when first needed and kept until the view is destroyed.
 * PositionPuzzlePieces reads the week and puts each piece where it belongs, so it can be called
 * again after any change. Loose pieces follow the week's current picture, which need not be the
 * one on the board.
 */
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>
/// The pieces of a week's pictures: those on the board, and those of the present picture that lie loose beside it. A unit of their world is
/// one of the interface, and its middle is that of the window.
/// </summary>
public sealed partial class KTRJigsawEventProgressView : Component
{
    public const string TablePicture = "Images/Interface/backgrounds/birch";

    const string LayerName = "Jigsaw";

    // Before the cameras of the views.
    const float CameraDepth = -2.5f, CameraDistance = 100;
    const float TableDistance = 300, GroundDistance = 1;
    const float SecondsToDraw = 0.25f;
    const float HandSize = 220;

    // Pieces don't lie in rank and file.
    const float holdingAreaRandomizationRatio = 0.05f;
    /// <summary>
    /// Looked up by slot, so there must be an angle for each slot of the holding area.
    /// </summary>
    static readonly float[] holdingAreaRotations = [-11, 7, 14, -6, -15, 9];

    readonly Vector2[] slotOffsets = new Vector2[KTRJigsawEventInstance.HOLDING_AREA_CAPACITY];

    KTRJigsawEventInstance jigsawInstance = null!;
    /// <summary>
    /// An entry is null until ViewOf makes it.
    /// </summary>
    KTRJigsawEventProgressViewData?[] puzzleViews = [];
    SceneObject puzzleContainer = null!;
    SpriteRenderer table = null!, ground = null!;
    TapHint piecePointer = null!;
    KTRTimerBase? drawing;
    Rect puzzleAreaRect, holdingAreaRect;
    int holdingAreaRows, holdingAreaCols;

    public Camera puzzleCamera { get; private set; } = null!;

    /// <summary>The picture on the board.</summary>
    public int displayingPuzzleIndex { get; private set; }

    /// <summary>The player wants a loose piece in its place.</summary>
    public Action<int> piecePressed { get; set; } = static _ => { };

    /// <summary>
    /// The picture that the player works at, not the one displayed; asking for it makes its pieces'
    /// view if there is none.
    /// </summary>
    KTRJigsawEventProgressViewData CurrentView => ViewOf(jigsawInstance.currentPuzzleIndex);

    public static KTRJigsawEventProgressView Make(KTRJigsawEventInstance week) =>
        new SceneObject("Jigsaw", GameManager.instance.Object) { Layer = Layers.Add(LayerName) }.Add<KTRJigsawEventProgressView>(view =>
            (view.jigsawInstance, view.puzzleViews, view.displayingPuzzleIndex) = (week, new KTRJigsawEventProgressViewData[week.puzzleData.Count], week.currentPuzzleIndex));

    /// <summary>Fits everything to the window. What flies has arrived.</summary>
    /// <param name="holdingRows">In which loose pieces lie.</param>
    public void ShowPuzzleView(Rect puzzleArea, Rect holdingArea, int holdingRows)
    {
        // Flights aim at places of the former layout, so they end before the areas change.
        EndFlights();
        (puzzleAreaRect, holdingAreaRect, holdingAreaRows) = (puzzleArea, holdingArea, holdingRows);
        // Rounds up: six slots in four rows give (6 + 4 - 1) / 4 = 2 columns. The number of rows
        // must be above zero.
        holdingAreaCols = (slotOffsets.Length + holdingRows - 1) / holdingRows;
        var canvas = KTRUIManager.instance.GetCanvasSize();
        puzzleCamera.HalfHeight = canvas.Y / 2;
        // A square of the longer side covers the window in both orientations.
        table.Size = new(MathF.Max(canvas.X, canvas.Y));
        (ground.Transform.LocalPosition, ground.Size) = (new(puzzleArea.Center, GroundDistance), puzzleArea.Size);
        // Uses the new areas and columns set above. Views not made yet are fitted in ViewOf.
        foreach (var view in puzzleViews) view?.Fit(puzzleAreaRect, SlotSize);
        PositionPuzzlePieces();
        DrawSoon();
    }

    /// <summary>Puts another picture on the board. Loose pieces stay where they are.</summary>
    public void DisplayPuzzleForIndex(int puzzle)
    {
        if (puzzle == displayingPuzzleIndex) return;

        // A delayed flight would otherwise switch on a piece of the picture that is about to leave
        // the board.
        EndFlights();
        displayingPuzzleIndex = puzzle;
        PositionPuzzlePieces();
        DrawGround();
    }

    /// <summary>Shows all pieces where they belong.</summary>
    public void PositionPuzzlePieces()
    {
        // Pictures neither displayed nor made yet are skipped, so that they aren't cut for
        // nothing. This pass also hides the loose pieces, which are in no list of placed ones; the
        // loop over the slots shows them again and has to come second.
        for (var puzzle = 0; puzzle < puzzleViews.Length; puzzle++)
            if (puzzle == displayingPuzzleIndex || puzzleViews[puzzle] is not null) ViewOf(puzzle).ShowPlacedPieces(puzzle == displayingPuzzleIndex);
        for (var slot = 0; slot < slotOffsets.Length; slot++)
        {
            var piece = jigsawInstance.holdingAreaPieces[slot];
            if (piece == KTRJigsawEventInstance.NoPiece) continue;

            var loose = GetPieceObject(piece);
            loose.Object.Active = true;
            loose.SetInteractable(true);
            loose.Lift(true);
            GetHoldingAreaTargetPose(slot).Apply(loose.Transform);
        }
    }

    /// <summary>A piece of the present picture.</summary>
    public KTRJigsawWorldSpaceButton2D GetPieceObject(int piece) => CurrentView.GetPieceObject(piece);

    /// <summary>Shows what to do with the first piece.</summary>
    public void ShowPointer(bool isShown)
    {
        piecePointer.Cancel();
        // The first slot that holds a piece, or -1 when all are empty; then the pointer just stays
        // cancelled.
        var slot = Array.FindIndex(jigsawInstance.holdingAreaPieces, static piece => piece != KTRJigsawEventInstance.NoPiece);
        if (!isShown || slot < 0) return;

        // The parent is moved, not the hint itself, since the parent carries the place and the
        // scale of the hand.
        piecePointer.Object.Parent!.Transform.LocalPosition = new(GetHoldingAreaTargetPose(slot).Place, -FlightHeight);
        piecePointer.Play(default);
    }

    protected override void OnCreated()
    {
        // Each offset lies within 0.05 of a slot either way: a random 0.9 gives (0.9 - 0.5) * 2 *
        // 0.05 = 0.04. They are drawn once, so a piece keeps its place in the slot when the window
        // changes.
        for (var slot = 0; slot < slotOffsets.Length; slot++)
            slotOffsets[slot] = new Vector2(Random.Shared.NextSingle() - 0.5f, Random.Shared.NextSingle() - 0.5f) * 2 * holdingAreaRandomizationRatio;
        puzzleCamera = Object.Add<Camera>(static camera =>
            (camera.Depth, camera.Clear, camera.Layers) = (CameraDepth, CameraClear.Depth, Layers.Mask(LayerName)));
        // The camera sits on this object, so the object moves back by 100 and the container
        // forward by as much, which leaves the pieces at depth 0.
        Transform.LocalPosition = new(0, 0, -CameraDistance);
        var container = new SceneObject("World", Object);
        container.Transform.LocalPosition = new(0, 0, CameraDistance);
        puzzleContainer = container;
        table = AddLayer("Table", Resources.Load<Sprite>(TablePicture));
        table.Transform.LocalPosition = new(0, 0, TableDistance);
        ground = AddLayer("Board", null);
        AddSparks();
        var hand = new SceneObject("Hand", container);
        hand.Transform.LocalScale = new(HandSize, HandSize, 1);
        piecePointer = new SceneObject("Hint", hand).Add<TapHint>();
        piecePointer.Object.Active = false;
    }

    protected override void OnDestroyed()
    {
        // The countdown would otherwise draw with views that are freed below.
        drawing?.Stop();
        // Not as arrived, so no landing callback reaches a screen that is going away.
        ClearFlights(haveArrived: false);
        // The ground's texture belongs to this view and not to the cutter, so it is destroyed
        // here.
        ground.Sprite.OrNull()?.Texture.DestroyNow();
        foreach (var view in puzzleViews) view?.Free();
    }

    /// <summary>
    /// Columns and rows are zero until ShowPuzzleView has set them.
    /// </summary>
    Vector2 SlotSize => holdingAreaRect.Size / new Vector2(holdingAreaCols, holdingAreaRows);

    PiecePose GetHoldingAreaTargetPose(int slot)
    {
        // Slots run in rows from the upper left, with y going down. With three columns slot 4 is
        // in column 1 of row 1, so its middle is at (1.5, -1.5) slots, plus its offset.
        var place = new Vector2(slot % holdingAreaCols + 0.5f, -(slot / holdingAreaCols + 0.5f)) + slotOffsets[slot];
        return new(new Vector2(holdingAreaRect.Left, holdingAreaRect.Top) + place * SlotSize, CurrentView.HoldingSize, holdingAreaRotations[slot]);
    }

    KTRJigsawEventProgressViewData ViewOf(int puzzle)
    {
        if (puzzleViews[puzzle] is { } known) return known;

        // The lambda reads piecePressed at each press, so a handler set after Make still counts.
        var made = puzzleViews[puzzle] = new(jigsawInstance.puzzleData[puzzle], jigsawInstance.GetPuzzleAssetsForIndex(puzzle), puzzleContainer, piece => piecePressed(piece));
        // Fit comes before Draw, which takes the size of the cut from the fitted board.
        made.Fit(puzzleAreaRect, SlotSize);
        made.Draw(Scale);
        return made;
    }

    static float Scale => KTRUIManager.instance.GetCanvasScaleFactor().Y;

    // While the window changes, what is there is stretched.
    void DrawSoon()
    {
        // The first time there is nothing to stretch, so the ground is drawn at once.
        if (!ground.Sprite.Exists())
        {
            DrawGround();
            return;
        }
        // Each change restarts the countdown, so pieces are cut only after 0.25 seconds without
        // another one.
        drawing?.Stop();
        drawing = KTRTimerManager.instance.StartCountdownTimer(SecondsToDraw, _ =>
        {
            foreach (var view in puzzleViews) view?.Draw(Scale);
            DrawGround();
        });
    }

    void DrawGround()
    {
        // The new sprite is in place before the old texture goes, so the renderer isn't left with
        // a destroyed one.
        var former = ground.Sprite;
        ground.Sprite = new(ViewOf(displayingPuzzleIndex).DrawGround());
        former.OrNull()?.Texture.DestroyNow();
    }

    SpriteRenderer AddLayer(string name, Sprite? sprite) => new SceneObject(name, puzzleContainer).Add<SpriteRenderer>(layer => layer.Sprite = sprite);
}
