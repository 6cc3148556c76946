/*
 * Builds the popup of the daily chests and hands its changeable pieces to the elements object,
 * which ExpeditionDailyLoginController fills. The panel holds the days, the coins of today, the
 * timer and two buttons, while a large chest with its glow and sum waits outside it for the
 * opening. Chest pictures, day names and amounts start empty, since they depend on the day.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Expedition;

/// <summary>Seven chests in two rows, and what is done with the one of today.</summary>
static class DailyLoginView
{
    const float CellWidth = 250, ChestSize = 190, LastChestScale = 1.14f;
    const float LargeChest = 900, SumHeight = 200, CoinSize = 72;
    const int FirstRow = 4;

    public static readonly Template<ExpeditionDailyLoginElements> Any = Template.For<ExpeditionDailyLoginElements>("Chests of the days", static popup =>
    {
        var panel = popup.AddPanel(LocKey.Game.EXPEDITION_DAILY_REWARD_TITLE, Style.MenuWidth);
        // The controller fades this group and shuts off its input while the large chest opens.
        popup.panel = panel.Parent!.Add<Group>();
        var rows = panel.AddColumn(Style.Near);
        SceneObject[] shelves = [AddShelf(rows), AddShelf(rows)];
        // Added in the order of the days, because the controller takes the position in the list
        // for the day: index 0 is day 1. Day 4 still goes to the first shelf, day 5 to the second.
        for (var day = 1; day <= DailyLogInBonusManager.MAX_DAILY_LOGIN_BONUS_DAYS; day++)
            popup.dailyRewards.Add(AddDay(shelves[day > FirstRow ? 1 : 0], day == DailyLogInBonusManager.MAX_DAILY_LOGIN_BONUS_DAYS));
        popup.todaysReward = AddTodaysCoins(panel);
        popup.timerValue = panel.AddBody("", Style.SoftInk);
        var buttons = panel.AddButtonRow();
        popup.collect2XButton = buttons.AddButton(ButtonStyle.Gold, LocKey.Game.EXPEDITION_DAILY_REWARD_DOUBLE_BUTTON);
        popup.collectButton = buttons.AddButton(ButtonStyle.Green, LocKey.Game.EXPEDITION_DAILY_REWARD_COLLECT_BUTTON);

        // Hangs from the popup and not from the panel's column, as it is shown while the panel is
        // faded out.
        var box = SceneObject.ForInterface("Chest", popup.Object);
        popup.light = box.AddGlow();
        popup.treasureBox = box.AddPicture(null, LargeChest, LargeChest);
        popup.treasureBox.Object.Active = false;
        popup.sum = box.AddFloatingLine(Style.DisplayText, Style.LightGold);
        popup.sum.Rect.SizeOffset = new(LargeChest, SumHeight);
        popup.sum.Rect.AnchoredPosition = new(0, -LargeChest / 2);
    });

    /// <summary>
    /// Returns only the number, the one piece of this row that changes with the day.
    /// </summary>
    static Label AddTodaysCoins(SceneObject panel)
    {
        var row = SceneObject.ForInterface("Coins", panel);
        row.StandInRow(Style.Near, ChildAlignment.MiddleCenter);
        row.AddLine(Style.BodyText, LocKey.Game.EXPEDITION_DAILY_REWARD_CURRENT_LABEL, Style.Ink);
        row.AddPicture(ExpeditionPictures.Load("coin"), CoinSize, CoinSize);
        return row.AddNumber("");
    }

    static SceneObject AddShelf(SceneObject rows)
    {
        var shelf = SceneObject.ForInterface("Days", rows);
        shelf.StandInRow(Style.Near, ChildAlignment.MiddleCenter);
        return shelf;
    }

    static DailyRewardElement AddDay(SceneObject shelf, bool isLast)
    {
        var cell = SceneObject.ForInterface("Day", shelf);
        cell.TakeSize(CellWidth, 0);
        cell.StandInColumn(Style.Tight).Padding = new(Style.Tight);
        var highlight = cell.AddCover("Today", Frames.MarkedRow);
        var day = cell.AddLine(Style.RowText with { Align = TextAlign.Center }, "", Style.GoldInk);
        var chest = cell.AddPicture(null, ChestSize, ChestSize);
        if (isLast)
        {
            // It stands in line with the others.
            chest.Rect.Pivot = new(0.5f, 0);
            // 190 times 1.14 is about 217. Scaling works from the pivot, so the chest grows upward
            // and its foot stays.
            chest.Transform.LocalScale = new(LastChestScale, LastChestScale, 1);
        }
        return new(highlight, day, chest, cell.AddLine(Style.ButtonText with { Align = TextAlign.Center }, "", Style.Ink));
    }
}
