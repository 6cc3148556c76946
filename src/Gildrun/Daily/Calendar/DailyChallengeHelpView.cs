/*
 * Builds the help popup for the daily challenges from four pages, each with a row of pictures and
 * a text. Page wraps a drawing callback: it gets the table from the paginated popup, lays it out
 * as a centred row and then lets the callback fill it. The crowns come from the calendar's own
 * bank, so both places show the same ones.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>A picture and a sentence or two on each page.</summary>
static class DailyChallengeHelpView
{
    const float PageHeight = 800;
    const float PictureHeight = 460;
    const float CrownSize = 300, TrophySize = 330;

    public static readonly Template<KTRPaginatedPopupElements> Any = Template.For<KTRPaginatedPopupElements>("Daily challenges", static help =>
        PaginatedPopupView.Build(help, LocKey.KTR.DAILY_CHALLENGE_FTUE_HEADER, PageHeight, PictureHeight,
            Page(LocKey.KTR.DAILY_CHALLENGE_FTUE_PAGE_1, static table => table.AddPicture(Occasion("medal-week"), CrownSize, CrownSize)),
            Page(LocKey.KTR.DAILY_CHALLENGE_FTUE_PAGE_2, static table =>
            {
                // The plain crown of a late win stands beside the jeweled one, so the page shows
                // the difference.
                table.AddPicture(CalendarParts.Crowns[KTRDailyChallengeStatus.CompletedLate], CrownSize, CrownSize);
                table.AddPicture(CalendarParts.Crowns[KTRDailyChallengeStatus.CompletedOnTime], CrownSize, CrownSize);
            }),
            Page(LocKey.KTR.DAILY_CHALLENGE_FTUE_PAGE_3, static table => table.AddPicture(Occasion("medal-month"), CrownSize, CrownSize)),
            Page(LocKey.KTR.DAILY_CHALLENGE_FTUE_PAGE_4, static table =>
            {
                // Counts through the enum, so its order is also the order on the page: three
                // trophies, with None left out.
                for (var trophy = KTRDailyChallengeTrophyType.Bronze; trophy <= KTRDailyChallengeTrophyType.Gold; trophy++)
                    table.AddTrophy(TrophySize).LoadTrophy(month: 0, trophy, withWreath: true, isDisabled: false);
            })));

    static Sprite? Occasion(string name) => Resources.Load<Sprite>($"Images/Occasions/{name}");

    static Action<SceneObject> Page(Wording text, Action<SceneObject> draw) => PaginatedPopupView.Page(PictureHeight, table =>
    {
        // Must come before the drawing, which only adds pictures and relies on the row to place
        // them.
        table.StandInRow(Style.Gap, ChildAlignment.MiddleCenter);
        draw(table);
    }, text);
}
