using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Game;

/// <summary>Score, moves and time above the table, below it the buttons for undo, hints and a new deal, and under the piles the one that draws.</summary>
public sealed class TableControls : Component
{
    const float LineHeight = 120;
    const float BarHeight = 240;
    const float DrawButtonSize = 184;
    const float RowMessageTime = 1;
    const float RowMessageFade = 0.2f;
    const float RowMessageOutline = 10;

    static readonly Vector2 RowMessageSize = new(1200, 300);

    KTRTMPButton drawButton = null!, undoButton = null!, hintButton = null!, newDealButton = null!;
    Label score = null!, moves = null!, time = null!;
    Label rowMessage = null!, rowBonus = null!;
    Group rowCleared = null!;

    /// <summary>Behind all views.</summary>
    public static TableControls AddTo(SceneObject canvas)
    {
        var made = SceneObject.MakeForInterface("Table controls", canvas, static controls => controls.Add<TableControls>(static made => made.Build()));
        made.MoveFirst();
        return made.Get<TableControls>()!;
    }

    public void Connect(GameLogic logic)
    {
        drawButton.Clicked.Add(logic.OnMoveStockButtonPressed);
        logic.playfield.onLaidOut.Subscribe(() => drawButton.Rect.AnchoredPosition = ToCanvas(logic.playfield.positioner.drawButtonPosition));
        undoButton.Clicked.Add(logic.PerformUndo);
        hintButton.Clicked.Add(() =>
        {
            if (!logic.AttemptToShowOutOfMovesMessage()) logic.PerformHints();
        });
        newDealButton.Clicked.Add(logic.DealNextGame);
    }

    public void ShowScoreAndMoves(int newScore, int newMoves) =>
        (score.Text, moves.Text) = (newScore.ToString("N0", KTRLocalization.currentCulture), newMoves.ToString());

    public void ShowTime(int seconds) => time.Text = $"{seconds / 60}:{seconds % 60:00}";

    /// <summary>Praises over a row of the table for a moment; the place is given as the table knows it.</summary>
    public void ShowRowCleared(string message, int bonus, Vector2 center)
    {
        (rowMessage.Text, rowBonus.Text) = (message, "+ " + bonus.ToString("N0", KTRLocalization.currentCulture));
        rowCleared.Rect.AnchoredPosition = ToCanvas(center);
        KTRTweenManager.instance.RemoveTweenersForTarget(rowCleared);
        new KTRCanvasGroupAlphaTweener(0, 1, rowCleared, new(RowMessageFade)).Start();
        new KTRCanvasGroupAlphaTweener(1, 0, rowCleared, new(RowMessageFade, RowMessageTime)).Start();
    }

    public void SetDrawInteractable(bool canDraw) => drawButton.Interactable = canDraw;
    public void SetUndoInteractable(bool canUndo) => undoButton.Interactable = canUndo;
    public void SetHintInteractable(bool canHint) => hintButton.Interactable = canHint;

    /// <summary>While there is nothing to play, only a new deal can be had.</summary>
    public void DisableMoves() => drawButton.Interactable = undoButton.Interactable = hintButton.Interactable = false;

    void Build()
    {
        Object.Rect.Fill();
        var line = AddBar("Line", 1, LineHeight, Style.Near);
        score = AddNumber(line, Icons.Score);
        moves = AddNumber(line, Icons.Moves);
        time = AddNumber(line, Icons.Clock);

        var bar = AddBar("Buttons", 0, BarHeight, Style.Gap);
        undoButton = bar.AddRoundButton(ButtonStyle.Ivory, Icons.Undo);
        hintButton = bar.AddRoundButton(ButtonStyle.Ivory, Icons.Hint);
        newDealButton = bar.AddRoundButton(ButtonStyle.Ivory, Icons.NewDeal);

        drawButton = Object.AddRoundButton(ButtonStyle.Green, Icons.Draw, DrawButtonSize);

        var message = SceneObject.ForInterface("Row cleared", Object);
        message.StandInColumn(0, ChildAlignment.MiddleCenter);
        rowCleared = message.Add<Group>(group => (group.Alpha, group.TakesHits) = (0, false));
        message.Rect.SizeOffset = RowMessageSize;
        rowMessage = AddPraise(message, Style.DisplayText, Style.Ivory);
        rowBonus = AddPraise(message, Style.ValueText, Style.LightGold);
    }

    static Vector2 ToCanvas(Vector2 onTable) => onTable / KTRUIManager.instance.GetCanvasScaleFactor();

    SceneObject AddBar(string name, float edge, float height, float spacing)
    {
        var bar = SceneObject.ForInterface(name, Object);
        (bar.Rect.AnchorMin, bar.Rect.AnchorMax, bar.Rect.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
        bar.Rect.SizeOffset = new(0, height);
        bar.StandInRow(spacing, ChildAlignment.MiddleCenter);
        return bar;
    }

    // It lies on cards of any colour.
    static Label AddPraise(SceneObject message, TextStyle style, Color color)
    {
        var line = message.AddLine(style with { Align = TextAlign.Center, Wraps = false }, "", color);
        line.Material = new Material(ShaderProgram.Text).WithOutline(Style.Spruce, RowMessageOutline);
        return line;
    }

    static Label AddNumber(SceneObject line, Sprite icon)
    {
        line.AddIcon(icon, Style.SmallIcon, Style.LightGold);
        return line.AddLine(Style.NumberText, "0", Style.Ivory);
    }
}
