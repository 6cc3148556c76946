namespace Gildrun.Ui.Kit;

/// <summary>Panels, popups and the dark behind them.</summary>
public static class Panels
{
    /// <summary>How far the middle of the button that closes a panel lies from its edges.</summary>
    public const float CloseInset = 126;

    const float Lip = 12;
    const float TopPadding = 72;
    const float BottomPadding = 96;
    const string Face = "Face";

    /// <summary>A panel whose children stand in a column. In a group it is as high as they need.</summary>
    public static SceneObject AddPanel(this SceneObject parent, float width = Style.MessageWidth, bool isNight = false) =>
        parent.AddElement("Panel", made =>
        {
            made.Add<LayoutElement>(size => (size.MinWidth, size.PreferredWidth, size.FlexibleWidth) = (0, width, 0));
            made.StandInColumn(Style.Gap).Padding = new(Style.PanelPadding, BottomPadding + Lip, Style.PanelPadding, TopPadding);
            made.AddCover("Shadow", Frames.PanelShadow, 10, -22, -10, 22);
            // Taps on the panel must not reach what closes it.
            made.AddCover(Face, Frames.Panel).TakesHits = true;
            if (isNight) made.DressForNight();
        });

    /// <summary>Makes a panel dark, or light again. Its texts are up to the caller.</summary>
    public static void DressForNight(this SceneObject panel, bool isNight = true)
    {
        panel.Children.First(static child => child.Name == Face).Get<Picture>()!.Sprite = isNight ? Frames.NightPanel : Frames.Panel;
        foreach (var list in panel.AllInChildren<ListFrame>(inactiveToo: true)) list.Ground = isNight ? Style.NightPanel : Style.Ivory;
    }

    /// <summary>
    /// A panel in the middle of a screen with a title and a button that closes it. It grows with its content up to the
    /// height of the screen; lists in it shrink then.
    /// </summary>
    public static Popup AddPopup(this SceneObject screen, Wording title, float width = Style.MessageWidth, Sprite? medallion = null)
    {
        var frame = SceneObject.ForInterface("Popup", screen);
        frame.Rect.Fill();
        frame.StandInColumn(0, ChildAlignment.MiddleCenter).Padding = new(Style.ScreenMargin);
        var panel = frame.AddPanel(width);
        if (medallion.Exists()) panel.AddMedallion().Sprite = medallion;
        var heading = panel.AddTitle(title);
        return new(panel, heading, panel.AddCornerButton(Icons.Close));
    }

    /// <summary>Darkens what lies behind and hears taps there.</summary>
    public static T AddDimmer<T>(this SceneObject screen) where T : KTRBackgroundDimmer, new()
    {
        var dark = SceneObject.ForInterface("Dimmer", screen);
        dark.Rect.Fill();
        return dark.Add<T>(dimmer => (dimmer.target, dimmer.endColor) = (dark.Add<Picture>(), Style.Dim));
    }

    /// <summary>Darker than behind a popup, for words that stand on it.</summary>
    public static KTRBackgroundDimmer AddNight(this SceneObject screen)
    {
        var night = screen.AddDimmer<KTRBackgroundDimmer>();
        night.endColor = Style.Night.WithAlpha(0.94f);
        return night;
    }

    /// <summary>A place for a round picture over the upper edge of a popup's panel.</summary>
    public static Medallion AddMedallion(this SceneObject panel) => panel.Add<Medallion>(static medallion => medallion.Build());

    public static KTRTMPButton AddHelpButton(this SceneObject panel) => panel.AddSideButton(Icons.Help);

    /// <summary>Leads on from a panel, across from the button that closes it.</summary>
    public static KTRTMPButton AddSideButton(this SceneObject panel, Sprite icon) => panel.AddPinnedButton(icon, new(0, 1), new(CloseInset, -CloseInset));

    /// <summary>The button that closes a panel: nothing else has its place.</summary>
    public static KTRTMPButton AddCornerButton(this SceneObject panel, Sprite icon) => panel.AddPinnedButton(icon, Vector2.One, new(-CloseInset));

    /// <summary>A small round button at a distance from a corner or an edge.</summary>
    public static KTRTMPButton AddPinnedButton(this SceneObject parent, Sprite icon, Vector2 anchor, Vector2 place)
    {
        var button = parent.AddRoundButton(ButtonStyle.Ivory, icon, Style.CloseButton);
        button.Object.Pin(anchor, place);
        return button;
    }
}
