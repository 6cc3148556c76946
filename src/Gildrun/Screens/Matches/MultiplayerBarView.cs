/*
 * Builds the templates for the match bar, one for each orientation. Both come from the same For
 * method and differ in two numbers: how far the strip stands from the top of the toolbar, and how
 * much space each plate leaves beside the middle. AddPlayer builds a plate for either side and
 * mirrors anchors, padding, order of children and direction of fill.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Screens;

/// <summary>Two plates that mirror each other, with a burst of light between them when the lead changes.</summary>
static class MultiplayerBarView
{
    /// <summary>
    /// Lead is how far a plate rises or sinks from the middle of the strip when the scores differ.
    /// </summary>
    const float PlateHeight = 132, Inset = 40, Lead = 30;
    const float AvatarSize = 96, AvatarInset = 22, TextsHeight = 68;

    // A wide window has little height to spare, so there the plates stand beside the large button of the toolbar.
    public static readonly Template<KTRMultiplayerBarElements> Portrait = For(LayoutOrientations.Portrait, offset: 0, middle: Style.Tight);
    /// <summary>
    /// Each plate ends 310 from the middle, which leaves a gap of 620 between them.
    /// </summary>
    public static readonly Template<KTRMultiplayerBarElements> Landscape = For(LayoutOrientations.Landscape, offset: -64, middle: 310);

    static Template<KTRMultiplayerBarElements> For(LayoutOrientations orientation, float offset, float middle) => Template.For<KTRMultiplayerBarElements>("Match", bar =>
    {
        (bar.layoutType, bar.constrainToSafeArea, bar.offsetFromTopOfToolbar) = (new(orientation: orientation), true, offset);
        (bar.winningPlayerMeterYOffset, bar.losingPlayerMeterYOffset) = (Lead, -Lead);
        var strip = SceneObject.ForInterface("Bar", bar.Object);
        (strip.Rect.AnchorMin, strip.Rect.AnchorMax, strip.Rect.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        // 132 + 2 * 30 = 192: room for one plate raised by 30 and the other lowered by 30.
        strip.Rect.SizeOffset = new(0, PlateHeight + 2 * Lead);
        bar.barContainer = strip.Add<KTRToggleableAnchorContainer>(toggle => (toggle.toggleDistance, toggle.fadeCanvasGroup) = (-2 * Vector2.UnitY, strip.Add<Group>()));
        bar.centerParticleAnim = strip.AddGlow();
        bar.leftPlayerBar = AddPlayer(strip, isLeft: true, middle);
        bar.rightPlayerBar = AddPlayer(strip, isLeft: false, middle);
    });

    static KTRMultiplayerPlayerBar AddPlayer(SceneObject strip, bool isLeft, float middle) => strip.AddElement(isLeft ? "Player" : "Opponent", made =>
    {
        (made.Rect.AnchorMin, made.Rect.AnchorMax) = (new(isLeft ? 0 : 0.5f, 0.5f), new(isLeft ? 0.5f : 1, 0.5f));
        // In a strip 1920 wide with a middle of 310, the left plate reaches from 40 to 650 and the
        // right one from 1270 to 1880. Vertically both reach 66 up and down from the centre line.
        made.Rect.OffsetMin = new(isLeft ? Inset : middle, -PlateHeight / 2);
        made.Rect.OffsetMax = new(isLeft ? -middle : -Inset, PlateHeight / 2);
        made.Add<Picture>(static plate => (plate.Sprite, plate.TakesHits) = (Frames.Toast, false));
        // The wider inset belongs to the outer side, where the avatar stands.
        made.StandInRow(Style.Near).Padding = isLeft ? new(AvatarInset, 0, Style.Gap, 0) : new(Style.Gap, 0, AvatarInset, 0);
        var player = made.Add<KTRMultiplayerPlayerBar>();
        // The row follows the order in which children are added, so the avatar comes before the
        // column on the left and after it on the right. The score label below is mirrored in the
        // same way.
        if (isLeft) player.playerAvatar = AddAvatar(made);
        var column = made.AddColumn(0);
        if (!isLeft) player.playerAvatar = AddAvatar(made);

        var texts = SceneObject.ForInterface("Texts", column);
        texts.TakeSize(0, TextsHeight).FlexibleWidth = 1;
        texts.StandInRow(Style.Near);
        if (!isLeft) player.scoreLabel = AddScore(texts);
        player.nameLabel = texts.AddText(Style.RowText with { Align = isLeft ? TextAlign.Left : TextAlign.Right, Wraps = false }, "", Style.Ivory);
        if (isLeft) player.scoreLabel = AddScore(texts);

        player.fill = column.AddProgress(height: Style.SmallProgressHeight, isNight: true);
        // Both bars grow from the outer edge towards the middle.
        player.fill.fillDirection = isLeft ? KTRHorizontalFill.KTRHorizontalFillDirection.LeftToRight : KTRHorizontalFill.KTRHorizontalFillDirection.RightToLeft;
        player.fillImage = player.fill.Get<Picture>()!;
        // The usual track is as dark as the plate.
        var track = player.fill.Object.Parent!.Get<Picture>()!;
        (track.Sprite, track.Color, player.fillImage.Sprite) = (Frames.Plate, Style.Ivory.WithAlpha(0.2f), Frames.Plate);
        // The sparks hang on the avatar, so it must have been added by now.
        player.barParticles = player.playerAvatar.Object.AddSparks(static sparks =>
        {
            (sparks.Burst, sparks.Radius) = (30, 40);
            (sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (new(40, 110), new(300, 900), new(0.5f, 1));
        });
    }).Get<KTRMultiplayerPlayerBar>()!;

    static Picture AddAvatar(SceneObject plate) => plate.AddPicture(null, AvatarSize, AvatarSize);
    static Label AddScore(SceneObject texts) => texts.AddLine(Style.NumberText with { Size = 52 }, "", Style.LightGold);
}
