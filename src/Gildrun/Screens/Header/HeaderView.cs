/*
 * Builds the header in two layouts that fill the same KTRHeaderElements, so that
 * KTRHeaderController can write to both alike. Each starts with AddStrip, which sets the
 * orientation and the container that shows and hides the header. The figures, the task and the
 * expedition take turns in the same place, and SetHeaderContentMode in the controller picks one.
 * The figures have to be built before AddTask, which records them as what gives way to the task.
 */
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Screens;

/// <summary>In high windows a band with three figures; in wide ones a tab in each corner, and room for hints between them.</summary>
static class HeaderView
{
    public const float BandHeight = 180, TabHeight = 164;
    public const float RightTabWidth = 540;
    public const float TabPadding = 56;

    // The best scores have six digits.
    const float LeftTabWidth = 380;
    const float CoinTabWidth = 520, MeterTabWidth = 760;
    const float WideTaskWidth = 1560, NarrowTaskWidth = 1900;
    const float BandPadding = 64;

    // From the middle of the header.
    const float CaptionRise = 16, ValueDrop = 26;

    public static readonly Template<KTRHeaderElements> Portrait = Template.For<KTRHeaderElements>("Header, high", static header =>
    {
        var band = AddStrip(header, LayoutOrientations.Portrait, BandHeight);
        // The insets run left, bottom, right, top. The negative ones carry the ground past the
        // strip, which is held to the safe area, on every side but the lower one.
        band.AddCover("Ground", Frames.TopBar, -Frames.Beyond, 0, -Frames.Beyond, -Frames.Beyond).TakesHits = true;
        var figures = SceneObject.ForInterface("Figures", band);
        figures.Rect.Fill(BandPadding, 0, BandPadding);
        AddScore(header, figures);
        header.timeLabel = AddStat(figures, LocKey.KTR.TIME, TextAlign.Center);
        header.movesLabel = AddStat(figures, LocKey.KTR.MOVES, TextAlign.Right);
        AddTask(header, band, NarrowTaskWidth, figures);
        var journey = SceneObject.ForInterface("Expedition", band);
        journey.Rect.Fill(BandPadding, 0, BandPadding);
        ExpeditionHeaderView.AddTo(header, journey, journey);
    });

    public static readonly Template<KTRHeaderElements> Landscape = Template.For<KTRHeaderElements>("Header, wide", static header =>
    {
        var strip = AddStrip(header, LayoutOrientations.Landscape, TabHeight);
        var left = AddTab(strip, Edge.Left, LeftTabWidth, Frames.LeftTab);
        AddScore(header, left);
        // AddTab returns the room for the figures, so the parent is the tab itself.
        // SetDealTypeButtonVisible widens it when the button pushes the score aside; in the high
        // layout this stays null.
        header.scoreTab = left.Parent!.Rect;
        var right = AddTab(strip, Edge.Right, RightTabWidth, Frames.RightTab);
        header.timeLabel = AddStat(right, LocKey.KTR.TIME, TextAlign.Left);
        header.movesLabel = AddStat(right, LocKey.KTR.MOVES, TextAlign.Right);
        // The whole tabs are handed over, so their grounds vanish with the figures. In the high
        // layout only the figures go, and the band stays as the ground for the task.
        AddTask(header, strip, WideTaskWidth, left.Parent!, right.Parent!);
        // This has to follow AddTask, which creates these elements.
        header.objectiveHeaderElements.makesRoom = true;
        ExpeditionHeaderView.AddTo(header, AddTab(strip, Edge.Left, CoinTabWidth, Frames.LeftTab), AddTab(strip, Edge.Right, MeterTabWidth, Frames.RightTab));
    });

    static void AddTask(KTRHeaderElements header, SceneObject strip, float width, params SceneObject[] figures)
    {
        header.statsContainers = figures;
        header.objectiveHeaderElements = ObjectiveHeaderView.AddTo(header.Object, strip, width);
    }

    static SceneObject AddStrip(KTRHeaderElements header, LayoutOrientations orientation, float height)
    {
        header.layoutType = new(orientation: orientation);
        header.constrainToSafeArea = true;
        var strip = SceneObject.ForInterface("Strip", header.Object);
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax, strip.Rect.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        // The anchors span the parent's upper edge, so an offset of 0 keeps the full width, while
        // the height counts as it is, 180 or 164.
        strip.Rect.SizeOffset = new(0, height);
        header.headerToggleContainer = strip.Add<KTRToggleableAnchorContainer>(toggle => toggle.fadeCanvasGroup = strip.Add<Group>());
        return strip;
    }

    /// <summary>
    /// Returns the padded room inside the tab; who needs the tab takes its parent. The ground
    /// reaches beyond the tab at the top and on its own side only, so the inner edge stays where
    /// the width puts it.
    /// </summary>
    public static SceneObject AddTab(SceneObject strip, Edge side, float width, Sprite ground)
    {
        var tab = SceneObject.ForInterface("Tab", strip);
        tab.Rect.Fill();
        tab.Rect.SetInset(side, 0, width);
        tab.AddCover("Ground", ground, side == Edge.Left ? -Frames.Beyond : 0, 0, side == Edge.Right ? -Frames.Beyond : 0, -Frames.Beyond).TakesHits = true;
        var figures = SceneObject.ForInterface("Figures", tab);
        figures.Rect.Fill(TabPadding, 0, TabPadding);
        return figures;
    }

    static void AddScore(KTRHeaderElements header, SceneObject figures)
    {
        figures.AddElement("Kind of deal", made =>
        {
            made.Rect.Fill();
            made.Rect.SetInset(Edge.Left, 0, Style.LargeIcon);
            made.Add<HitArea>();
            header.dealTypeImage = made.AddIcon(Icons.Calendar, Style.LargeIcon, Style.Ivory);
            header.dealTypeButton = made.Add<Button>(button =>
            {
                (button.Target, button.Colors, button.CanBeSelected) = (header.dealTypeImage, ToolbarView.Tints, false);
                button.Clicked.Add(ControlSounds.PlayTap);
            });
            // The button starts hidden while the score fills the whole room.
            // SetDealTypeButtonVisible moves the score by a fixed step at each change and does
            // nothing without one, so both must agree at the start.
            made.Active = false;
        });
        header.score = SceneObject.ForInterface("Score", figures).Rect;
        header.score.Fill();
        header.scoreLabel = AddStat(header.score.Object, LocKey.KTR.SCORE, TextAlign.Left);
    }

    // All figures share the same room: the left one, the middle one and the right one never meet.
    static Label AddStat(SceneObject figures, Wording caption, TextAlign align)
    {
        // It grows upwards, away from the figure.
        var line = AddLine(figures, Style.CaptionText with { Align = align, Place = TextPlace.Bottom }, caption, Style.PaleInk, CaptionRise);
        // Only the upper half remains for the caption. With its text at the bottom it starts 16
        // above the middle, while the room of the value is moved down by 26.
        line.Rect.AnchorMin = new(0, 0.5f);
        line.Object.Add<ReadableText>();
        return AddLine(figures, Style.ValueText with { Align = align }, "0", Style.Ivory, -ValueDrop);
    }

    static Label AddLine(SceneObject figures, TextStyle style, Wording text, Color color, float rise)
    {
        var line = SceneObject.ForInterface("Text", figures);
        // Opposite insets at bottom and top move the room without changing its height: 16 lifts
        // it, -26 lowers it.
        line.Rect.Fill(0, rise, 0, -rise);
        return line.Add<Label>(label => (label.Style, label.Color, label.TakesHits, label.Text) = (style with { Wraps = false }, color, false, text.Text));
    }
}
