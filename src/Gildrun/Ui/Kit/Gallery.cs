namespace Gildrun.Ui.Kit;

/// <summary>Shows every control of the kit in every state: start the program with "--gallery".</summary>
public sealed class Gallery : Component, IEachFrame
{
    public const string SceneName = "Gallery";

    static readonly string[] pageNames = ["Controls", "Texts", "Settings", "Menu", "Result"];

    static readonly Action<SceneObject>[] pages = [AddControls, AddTexts, AddSettings, AddMenu, AddResult];

    int page;
    bool? wasPortrait;
    SceneObject? shown;

    public static void Build(SceneObject root)
    {
        new SceneObject("Event system", root).Add<EventSystem>();
        var canvas = SceneObject.ForInterface("Canvas", root);
        canvas.Add<CanvasScaler>();
        canvas.Add<Canvas>();
        canvas.Add<Gallery>();
    }

    void IEachFrame.EachFrame()
    {
        var isPortrait = Screen.Width < Screen.Height;
        if (wasPortrait == isPortrait) return;

        wasPortrait = isPortrait;
        var scaler = Get<CanvasScaler>()!;
        scaler.ReferenceSize = isPortrait ? new(2048, 2732) : new(2732, 2048);
        scaler.Match = isPortrait ? 0 : 1;
        scaler.ForceUpdate();
        ShowPage(page);
    }

    void ShowPage(int next)
    {
        page = next;
        shown.OrNull()?.Destroy();
        shown = SceneObject.ForInterface("Page", Object);
        shown.Rect.Fill();
        shown.Add<Picture>(picture => picture.Sprite = Resources.Load<Sprite>("Images/Interface/backgrounds/spruce"));
        pages[page](shown);
        var selector = shown.AddSelector(pageNames, page, width: 1500);
        (selector.Rect.AnchorMin, selector.Rect.AnchorMax) = (new(0.5f, 1), new(0.5f, 1));
        selector.Rect.AnchoredPosition = new(0, -60);
        selector.onSelectionChanged = ShowPage;
    }

    static void AddControls(SceneObject page)
    {
        var popup = page.AddPopup("Controls", Style.ListWidth);
        foreach (var style in Enum.GetValues<ButtonStyle>())
        {
            var row = popup.Panel.AddButtonRow();
            row.AddButton(style, "Next deal", Icons.Play);
            row.AddButton(style, style.ToString());
            row.AddButton(style, "Disabled", Icons.Lock).Interactable = false;
        }
    }

    static void AddTexts(SceneObject page)
    {
        var popup = page.AddPopup("Title");
        popup.Panel.AddText(Style.DisplayText, "Display", Style.Spruce);
        popup.Panel.AddBody("Pairs of cards that make thirteen leave the table. Kings leave on their own.");
    }

    static void AddSettings(SceneObject page)
    {
        var list = page.AddPopup("Settings", Style.ListWidth).Panel.AddList();
        list.AddSection("Play");
        list.AddRow("Cards drawn at a time", Icons.CardFace).AddSelector(["1", "3"], width: 410);
        list.AddRow("Show open pairs", Icons.Hint, "Lifts cards that can be taken").AddToggle(true);
        list.AddRow("Warn before a dead end", Icons.Warning).AddToggle();
        list.AddSection("Table");
        list.AddLinkRow("Background", Icons.Palette, "Spruce felt");
        list.AddLinkRow("Cards and backs", Icons.CardBack, "Standard");
        list.AddRow("Buttons for", Icons.Person).AddSelector(["Left hand", "Right hand"], 1, 620);
        list.AddSection("Sound");
        list.AddRow("Sounds", Icons.SoundOn).AddSlider(0.7f);
        list.AddRow("Music", Icons.Bell).AddSlider(0.35f);
        list.AddRow("Quiet at night", Icons.Moon).AddToggle(true);
        list.AddSection("Your data");
        list.AddLinkRow("Saved games", Icons.Cloud, "On this computer");
    }

    static void AddMenu(SceneObject page)
    {
        var panel = page.AddPopup("Next deal", Style.MenuWidth).Panel;
        panel.AddLargeButton(ButtonStyle.Green, Icons.Play, "Random deal", "Any deal, easy or hard");
        panel.AddLargeButton(ButtonStyle.Gold, Icons.Calendar, "Daily challenge", "22 December: clear the table in 6 minutes");
        panel.AddLargeButton(ButtonStyle.Ivory, Icons.Shield, "Solvable deal", "Checked: there is always a way");
        panel.AddLargeButton(ButtonStyle.Ivory, Icons.Number, "Deal number", "Type a number and share it with friends");
        panel.AddLargeButton(ButtonStyle.Ivory, Icons.Replay, "Same deal again", "Your best so far: 1 180");
    }

    static void AddResult(SceneObject page)
    {
        var panel = page.AddPopup("Table cleared!", Style.MenuWidth, Resources.Load<Sprite>("Images/Interface/pictures/won")).Panel;
        panel.AddRow("Score", Icons.Score).AddValue("1 640");
        panel.AddRow("Time", Icons.Clock).AddValue("4:06");
        panel.AddProgress(0.66f);
        var buttons = panel.AddButtonRow();
        buttons.AddButton(ButtonStyle.Ivory, "Share", Icons.Share);
        buttons.AddButton(ButtonStyle.Green, "Next deal", Icons.Play);
    }
}
