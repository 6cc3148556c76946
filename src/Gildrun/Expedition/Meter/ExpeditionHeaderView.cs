/*
 * Builds the header's coin display and streak meter in one of two shapes: a single band that holds
 * both, or two separate places. AddTo lays out the coins and hands the meter to the header;
 * ExpeditionStreakMeter then fills its parts and switches its room on and off.
 */
using Gildrun.Screens;
using Gildrun.Ui.Kit;

namespace Gildrun.Expedition;

/// <summary>The player's coins, and the meter that pairs fill.</summary>
static class ExpeditionHeaderView
{
    const float TrackHeight = 80, TrackBorder = 38, TrackPadding = 14;
    /// <summary>
    /// Each pip brings one gap, and the last gap parts it from the reward: WidthFor(4) is 28 + 4 *
    /// 66 + 116 = 408.
    /// </summary>
    const float PipSize = 60, PipGap = 6;
    const float RewardSize = 116, RewardRise = 6;
    // How far the plate on the reward hangs out of the meter.
    const float PlateDrop = 34;

    /// <summary>What the meter takes for so many pairs.</summary>
    public static float WidthFor(int pairs) => 2 * TrackPadding + pairs * (PipSize + PipGap) + RewardSize;

    /// <param name="left">Holds the coins; one object may hold both.</param>
    public static void AddTo(KTRHeaderElements header, SceneObject left, SceneObject right)
    {
        var isBand = left == right;
        left.StandInRow(Style.Gap);
        left.AddCurrencyDisplay();
        if (isBand) left.AddElement("Space", static space => space.Add<LayoutElement>(static size => size.FlexibleWidth = 1));
        else right.StandInRow(0, ChildAlignment.MiddleRight);
        header.streakMeter = AddMeter(right);
        // In a band only the meter itself may be hidden, or the coins beside it would go too.
        header.streakMeter.room = isBand ? header.streakMeter.Object : right.Parent!;
        header.expeditionContainer = isBand ? left : left.Parent!;
        header.expeditionContainer.Active = header.streakMeter.room.Active = false;
    }

    static ExpeditionStreakMeter AddMeter(SceneObject parent) => parent.AddElement("Streak meter", static made =>
    {
        made.StandInRow(PipGap).Padding = new(TrackPadding, 0, TrackPadding, 0);
        made.AddCover("Track", ExpeditionPictures.LoadFrame("streak-track", TrackBorder), top: 0);
        made.TakeSize(0, TrackHeight);
        made.Add<ExpeditionStreakMeter>(meter =>
        {
            // As many pips as the greatest reward asks for, which is six; ShowPips hides those
            // that the present reward does not need.
            for (var i = 0; i < ExpeditionStreakMeterController.MostPairs; i++)
                meter.pips.Add(made.AddPicture(ExpeditionPictures.Load("streak-mark-empty"), PipSize, PipSize));
            var room = made.AddElement("Reward", static room => room.TakeSize(RewardSize, TrackHeight));
            meter.rewardIcon = room.AddPicture(null, RewardSize, RewardSize);
            meter.rewardIcon.Rect.AnchoredPosition = new(0, RewardRise);
            meter.amount = meter.rewardIcon.Object.AddPlate(Style.CaptionText);
            var outline = SceneObject.ForInterface("Outline", made);
            // Kept out of the row, or it would take a place beside the pips; it marks the area
            // that the help lights up.
            outline.Add<LayoutElement>(static size => size.IsIgnored = true);
            outline.Rect.Fill(0, -PlateDrop);
            meter.outline = outline.Rect;
        });
    }).Get<ExpeditionStreakMeter>()!;
}
