namespace Gildrun.Ui.Kit;

/// <summary>What the gallery shows; also examples of how a screen is put together.</summary>
static class GalleryPages
{
    const float ChosenOutset = 12;

    public static void AddButtons(SceneObject page)
    {
        var panel = page.AddPopup("Buttons", width: 1900).Panel;
        AddStates(panel, ButtonStyle.Green, "Play", Icons.Play);
        AddStates(panel, ButtonStyle.Gold, "Collect", Icons.Gift);
        AddStates(panel, ButtonStyle.Blue, "Details", Icons.Information);
        AddStates(panel, ButtonStyle.Red, "Delete", Icons.Bin);
        AddStates(panel, ButtonStyle.Ivory, "Cancel", Icons.Undo);
        var round = panel.AddButtonRow();
        foreach (var style in Enum.GetValues<ButtonStyle>()) new SceneObject("Cell", round).AddRoundButton(style, Icons.Star);
    }

    public static void AddControls(SceneObject page)
    {
        var list = page.AddPopup("Controls", Style.ListWidth).Panel.AddList();
        var (left, right) = list.AddColumns();
        left.AddToggleRow("Switch", isOn: true);
        left.AddToggleRow("Switch that can’t", isOn: true).Interactable = false;
        right.AddToggleRow("Switch that is off");
        right.AddToggleRow("And can’t").Interactable = false;
        list.AddRow("Choice of two").AddSelector(["Easy", "Hard"], width: 620);
        list.AddRow("Choice that is not free").AddSelector(["Easy", "Normal", "Hard"], 1, 620).SetIsInteractable(false);
        list.AddTextField("Field to write into");
        list.AddRow("Amount").AddSlider(0.6f);
        list.AddRow("Fixed amount").AddSlider(0.6f).Interactable = false;
        list.AddRow("Marked row", Icons.Star).Mark().AddBadge("3");
        list.AddRow("Badge with a word", Icons.Gift).AddBadge("New");
        list.AddRow("Small button", Icons.Coin).AddSmallButton(ButtonStyle.Gold, "Collect");
        list.AddLinkRow("Row that leads on", Icons.Goals, "Present choice");
        list.AddLinkRow("Row that can't", Icons.Lock, "Locked").Interactable = false;
        list.AddRow("Progress").AddProgress(0.62f);
        list.AddRow("Progress at its beginning").AddProgress(0.02f, Style.SmallProgressHeight);
        list.AddRow("Meter").AddMeter(0.4f);
    }

    public static void AddSettings(SceneObject page)
    {
        var list = page.AddPopup("Settings", Style.ListWidth).Panel.AddList();
        list.AddSection("Play");
        list.AddRow("Cards drawn at a time", Icons.CardFace).AddSelector(["1", "3"], width: 410);
        list.AddToggleRow("Show open pairs", Icons.Hint, "Lifts cards that can be taken", isOn: true);
        list.AddToggleRow("Warn before a dead end", Icons.Warning);
        list.AddSection("Table");
        list.AddLinkRow("Background", Icons.Palette, "Spruce felt");
        list.AddLinkRow("Cards and backs", Icons.CardBack, "Standard");
        list.AddRow("Buttons for", Icons.Person).AddSelector(["Left hand", "Right hand"], 1, 620);
        list.AddSection("Sound");
        list.AddRow("Sounds", Icons.SoundOn).AddSlider(0.7f);
        list.AddRow("Music", Icons.Bell).AddSlider(0.35f);
        list.AddToggleRow("Quiet at night", Icons.Moon, isOn: true);
        list.AddSection("Your data");
        list.AddLinkRow("Saved games", Icons.Cloud, "On this computer");
        list.AddLinkRow("Delete everything", Icons.Bin);
    }

    public static void AddMenu(SceneObject page)
    {
        var menu = page.AddPopup("Next deal", Style.MenuWidth).Panel.AddColumn();
        menu.AddLargeButton(ButtonStyle.Green, Icons.Play, "Random deal", "Any deal, easy or hard");
        menu.AddLargeButton(ButtonStyle.Gold, Icons.Calendar, "Daily challenge", "22 December: clear the table in 6 minutes");
        menu.AddLargeButton(ButtonStyle.Ivory, Icons.Shield, "Solvable deal", "Checked: there is always a way");
        menu.AddLargeButton(ButtonStyle.Ivory, Icons.Number, "Deal number", "Type a number and share it with friends");
        menu.AddLargeButton(ButtonStyle.Ivory, Icons.Replay, "Same deal again", "Your best so far: 1 180");
    }

    public static void AddResult(SceneObject page)
    {
        var panel = page.AddPopup("Table cleared!", Style.MenuWidth, Resources.Load<Sprite>("Images/Interface/pictures/won")).Panel;
        panel.AddBody("Every card found its partner. That was your fastest game this week.");
        var results = panel.AddList();
        results.AddRow("Score", Icons.Score).Mark().AddNumber("1 640");
        results.AddRow("Time", Icons.Clock).AddNumber("4:06");
        results.AddRow("Moves", Icons.Moves).AddNumber("31");
        panel.AddProgress(0.66f);
        var buttons = panel.AddButtonRow();
        buttons.AddButton(ButtonStyle.Ivory, "Share", Icons.Share);
        buttons.AddButton(ButtonStyle.Green, "Next deal", Icons.Play);
    }

    public static void AddGrid(SceneObject page)
    {
        var grid = page.AddPopup("Card backs", Style.ListWidth).Panel.AddGrid(columns: 4);
        for (var i = 0; i < 12; i++)
        {
            var cell = SceneObject.ForInterface("Cell", grid);
            cell.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(ChosenOutset);
            var back = cell.AddPicture(Resources.Load<Sprite>($"Images/Cards/backs/b{i % 6}"), 240, 360);
            if (i == 1) back.Object.AddCover("Chosen", Frames.Chosen, -ChosenOutset, -ChosenOutset, -ChosenOutset, -ChosenOutset);
        }
    }

    /// <summary>Words that are longer than in English, as other languages have them.</summary>
    public static void AddLongTexts(SceneObject page)
    {
        const string text = "Auswahl der Kartenrückseitensammlung";
        var panel = page.AddPopup(text).Panel;
        panel.AddBody("Wenn keine Paare mehr offen liegen und der Stapel leer ist, endet das Spiel. Die letzten Züge lassen sich zurücknehmen.");
        panel.AddLargeButton(ButtonStyle.Ivory, Icons.CardBack, text, $"{text} und Spieltischhintergründe");
        var list = panel.AddList();
        list.AddToggleRow(text, Icons.CardBack, text);
        list.AddRow(text, Icons.CardBack).AddSelector(["Linkshänder", "Rechtshänder"], width: 620);
        list.AddLinkRow(text, Icons.Palette, "Fichtengrüner Filz");
        var buttons = panel.AddButtonRow();
        buttons.AddButton(ButtonStyle.Ivory, "Abbrechen", Icons.Undo);
        buttons.AddButton(ButtonStyle.Green, text, Icons.Play);
    }

    public static void AddNight(SceneObject page)
    {
        var middle = SceneObject.ForInterface("Middle", page);
        middle.Rect.Fill();
        middle.StandInColumn(Style.Wide, ChildAlignment.MiddleCenter);
        var panel = middle.AddPanel(isNight: true);
        panel.AddTitle("Night panel", Style.LightGold);
        panel.AddText(Style.DisplayText with { Align = TextAlign.Center }, "Level 12", Style.LightGold);
        panel.AddBody("For events and celebrations", Style.Ivory);
        panel.AddProgress(0.5f, isNight: true);
        middle.AddToast("Goal reached: 3 sets of kings", Icons.Goals);
    }

    static void AddStates(SceneObject panel, ButtonStyle style, string text, Sprite icon)
    {
        var row = panel.AddButtonRow();
        row.AddButton(style, text, icon);
        row.AddButton(style, text, icon).Face!.Show(ControlState.Highlighted, instant: true);
        row.AddButton(style, text, icon).Face!.Show(ControlState.Pressed, instant: true);
        row.AddButton(style, text, icon).Interactable = false;
    }
}
