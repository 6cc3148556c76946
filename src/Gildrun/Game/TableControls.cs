/*
 * Builds the buttons and the praise text of the game screen and ties them to the game's logic.
 * AddTo makes the scene object and has Build create the widgets, which is why the fields start as
 * null!. Connect then gives the buttons their work and lets the draw button follow the layout of
 * the table. After that the game drives the rest from outside: which buttons can be pressed, the
 * flashing of the draw button, and praise that fades in and out.
 */
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Game;

/// <summary>Below the table the buttons for undo, hints and a new deal, and under the piles the one that draws.</summary>
public sealed class TableControls : Component
{
    const float BarHeight = 240;
    const float DrawButtonSize = 184;
    /// <summary>
    /// The largest scale while flashing: a button of 184 grows to about 206.
    /// </summary>
    const float DrawButtonFlash = 1.12f;
    const float DrawButtonFlashTime = 0.75f;
    const float PraiseTime = 1;
    const float PraiseFade = 0.2f;
    const float PraiseOutline = 10;

    static readonly Vector2 PraiseSize = new(1200, 300);

    KTRTMPButton drawButton = null!, undoButton = null!, hintButton = null!, newDealButton = null!;
    Label praise = null!, praiseDetail = null!;
    Group praiseGroup = null!;
    /// <summary>
    /// Null while the draw button is at rest.
    /// </summary>
    KTRTweenerBase? drawButtonFlash;

    public HintBanner hintBanner { get; private set; } = null!;

    /// <summary>Behind all views.</summary>
    public static TableControls AddTo(SceneObject canvas)
    {
        var made = SceneObject.MakeForInterface("Table controls", canvas, static controls => controls.Add<TableControls>(static made => made.Build()));
        made.MoveFirst();
        return made.Get<TableControls>()!;
    }

    /// <summary>
    /// Handlers are added and not replaced, so a second call would make one click act twice.
    /// </summary>
    public void Connect(GameLogic logic)
    {
        drawButton.Clicked.Add(logic.OnMoveStockButtonPressed);
        // The piles decide where this button goes, so it is placed anew whenever the playfield has
        // been laid out.
        logic.playfield.onLaidOut.Subscribe(() => drawButton.Rect.AnchoredPosition = ToCanvas(logic.playfield.positioner.drawButtonPosition));
        undoButton.Clicked.Add(logic.PerformUndo);
        hintButton.Clicked.Add(() =>
        {
            // Hints are given only if the message that no moves are left was not shown.
            if (!logic.AttemptToShowOutOfMovesMessage()) logic.PerformHints();
        });
        newDealButton.Clicked.Add(() => UIManager.instance.ShowPlayMenu());
    }

    /// <summary>Two lines of praise over the table, for a moment or until the next deal; the place is given as the table knows it.</summary>
    public void Praise(string message, string detail, Vector2 center, bool stays)
    {
        (praise.Text, praiseDetail.Text) = (message, detail);
        // Table coordinates do not match those of the canvas, hence the conversion.
        praiseGroup.Rect.AnchoredPosition = ToCanvas(center);
        praiseGroup.Alpha = 0;
        // The fade out is started by the end of the fade in, so the two never work on the alpha
        // together. Praise that does not stay takes 0.2 + 1 + 0.2 = 1.4 seconds; praise that stays
        // waits for EndPraise.
        praiseGroup.FadeTo(1, PraiseFade, then: () =>
        {
            if (!stays) praiseGroup.FadeTo(0, PraiseFade, delay: PraiseTime);
        });
    }

    public void EndPraise() => praiseGroup.FadeTo(0, PraiseFade);

    /// <summary>Lets the draw button breathe.</summary>
    public void FlashDrawButton(bool flashes)
    {
        // The old tweener goes first and the scale is reset, so repeated calls do not pile up and
        // the button does not keep a size from the middle of a flash.
        drawButtonFlash?.Remove();
        drawButtonFlash = null;
        drawButton.Rect.LocalScale = Vector3.One;
        if (!flashes) return;

        drawButtonFlash = new KTRScaleTweener(Vector3.One, new(DrawButtonFlash, DrawButtonFlash, 1), drawButton.Rect,
            new(DrawButtonFlashTime, Easing: Easing.IOSEaseInOut, Style: PlayStyle.PingPong));
        drawButtonFlash.Start();
    }

    public void SetDrawInteractable(bool canDraw) => drawButton.Interactable = canDraw;
    public void SetUndoInteractable(bool canUndo) => undoButton.Interactable = canUndo;
    public void SetHintInteractable(bool canHint) => hintButton.Interactable = canHint;

    /// <summary>While there is nothing to play, only a new deal can be had.</summary>
    public void DisableMoves() => drawButton.Interactable = undoButton.Interactable = hintButton.Interactable = false;

    void Build()
    {
        Object.Rect.Fill();
        var bar = SceneObject.ForInterface("Buttons", Object);
        (bar.Rect.AnchorMin, bar.Rect.AnchorMax, bar.Rect.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        // The anchors span the whole width at the bottom, so a width offset of 0 means as wide as
        // the parent.
        bar.Rect.SizeOffset = new(0, BarHeight);
        bar.StandInRow(Style.Gap, ChildAlignment.MiddleCenter);
        undoButton = bar.AddRoundButton(ButtonStyle.Ivory, Icons.Undo);
        hintButton = bar.AddRoundButton(ButtonStyle.Ivory, Icons.Hint);
        newDealButton = bar.AddRoundButton(ButtonStyle.Ivory, Icons.NewDeal);

        // A child of the whole area and not of the bar, whose row would arrange it; Connect has it
        // moved to the piles.
        drawButton = Object.AddRoundButton(ButtonStyle.Green, Icons.Draw, DrawButtonSize);

        hintBanner = HintBanner.AddTo(Object);

        var message = SceneObject.ForInterface("Praise", Object);
        message.StandInColumn(0, ChildAlignment.MiddleCenter);
        // Invisible until Praise is called, and without hits, so that the text does not catch
        // clicks meant for the cards below.
        praiseGroup = message.Add<Group>(group => (group.Alpha, group.TakesHits) = (0, false));
        message.Rect.SizeOffset = PraiseSize;
        praise = AddPraise(message, Style.DisplayText, Style.Ivory);
        praiseDetail = AddPraise(message, Style.ValueText, Style.LightGold);
    }

    /// <summary>
    /// Divides by the canvas scale: at a factor of 1.5 a table position of 300 becomes 200 on the
    /// canvas.
    /// </summary>
    static Vector2 ToCanvas(Vector2 onTable) => onTable / KTRUIManager.instance.GetCanvasScaleFactor();

    // It lies on cards of any colour.
    static Label AddPraise(SceneObject message, TextStyle style, Color color)
    {
        var line = message.AddLine(style with { Align = TextAlign.Center, Wraps = false }, "", color);
        line.Material = new Material(ShaderProgram.Text).WithOutline(Style.Spruce, PraiseOutline);
        return line;
    }
}
