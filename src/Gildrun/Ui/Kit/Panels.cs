namespace Gildrun.Ui.Kit;

/// <summary>Panels, popups and the dark behind them.</summary>
public static class Panels
{
    const float Lip = 12;
    const float TopPadding = 72;
    const float BottomPadding = 96;
    const float CloseInset = 126;
    const float MedallionSize = 368;
    // How far the middle of a medallion lies below the upper edge of its panel.
    const float MedallionDrop = 10;

    /// <summary>A panel whose children stand in a column. In a group it is as high as they need.</summary>
    public static SceneObject AddPanel(this SceneObject parent, float width = Style.MessageWidth, bool isNight = false) =>
        parent.AddElement("Panel", made =>
        {
            made.Add<LayoutElement>(size => (size.MinWidth, size.PreferredWidth, size.FlexibleWidth) = (0, width, 0));
            made.StandInColumn(Style.Gap).Padding = new(Style.PanelPadding, BottomPadding + Lip, Style.PanelPadding, TopPadding);
            made.AddCover("Shadow", Frames.PanelShadow, 10, -22, -10, 22);
            // Taps on the panel must not reach what closes it.
            made.AddCover("Face", isNight ? Frames.NightPanel : Frames.Panel).TakesHits = true;
        });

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
        if (medallion.Exists()) panel.AddMedallion(medallion);
        var heading = panel.AddTitle(title);
        return new(panel, heading, panel.AddCloseButton());
    }

    /// <summary>Darkens what lies behind and hears taps there.</summary>
    public static KTRBackgroundDimmer AddDimmer(this SceneObject screen) => screen.AddDimmer<KTRBackgroundDimmer>();

    public static T AddDimmer<T>(this SceneObject screen) where T : KTRBackgroundDimmer, new()
    {
        var dark = SceneObject.ForInterface("Dimmer", screen);
        dark.Rect.Fill();
        return dark.Add<T>(dimmer => (dimmer.target, dimmer.endColor) = (dark.Add<Picture>(), Style.Dim));
    }

    /// <summary>A round picture over the upper edge.</summary>
    static void AddMedallion(this SceneObject panel, Sprite picture)
    {
        var group = panel.Get<LineGroup>()!;
        group.Padding = group.Padding with { Top = MedallionSize / 2 + MedallionDrop + Style.Near };
        var medallion = panel.AddPicture(picture, MedallionSize, MedallionSize);
        medallion.Get<LayoutElement>()!.IsIgnored = true;
        TieToTop(medallion.Rect, 0.5f, new(0, -MedallionDrop));
    }

    static KTRTMPButton AddCloseButton(this SceneObject panel)
    {
        var button = panel.AddRoundButton(ButtonStyle.Ivory, Icons.Close, Style.CloseButton);
        button.Get<LayoutElement>()!.IsIgnored = true;
        TieToTop(button.Rect, 1, new(-CloseInset, -CloseInset));
        return button;
    }

    static void TieToTop(UIRect rect, float x, Vector2 place)
    {
        (rect.AnchorMin, rect.AnchorMax) = (new(x, 1), new(x, 1));
        rect.AnchoredPosition = place;
    }
}
