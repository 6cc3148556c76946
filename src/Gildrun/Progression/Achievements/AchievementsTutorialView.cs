/*
 * Describes the popup that explains achievements as one template, which
 * KTRAchievementsTutorialController hands out. Each of its three pages joins a heading and a text
 * with a function that draws into the page's table; Page prepares the table as a row before it
 * calls that function.
 */
using Gildrun.Celebrations;
using Gildrun.Daily;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>A page each for levels, crowns and animations.</summary>
static class AchievementsTutorialView
{
    const float PageHeight = 820;
    /// <summary>
    /// Goes to Build and to each page alike, so change it here for both. The tallest picture, 350,
    /// leaves 80 of it free.
    /// </summary>
    const float TableHeight = 430;
    const float PictureSize = 280;
    const float AnimationWidth = 560, AnimationHeight = 350;

    /// <summary>
    /// The third page relies on an animation "SnailShell" with an icon in the default list.
    /// </summary>
    public static readonly Template<KTRPaginatedPopupElements> Any = Template.For<KTRPaginatedPopupElements>("Achievements explained", static popup =>
        PaginatedPopupView.Build(popup, LocKey.KTR.ACHIEVEMENTS_TUTORIAL_TITLE, PageHeight, TableHeight,
            Page(LocKey.KTR.ACHIEVEMENTS_TUTORIAL_1_TITLE, LocKey.KTR.ACHIEVEMENTS_TUTORIAL_1_BODY, static table =>
                table.AddPicture(Occasions.ExperienceCoin, PictureSize, PictureSize)),
            Page(LocKey.KTR.ACHIEVEMENTS_TUTORIAL_2_TITLE, LocKey.KTR.ACHIEVEMENTS_TUTORIAL_2_BODY, static table =>
            {
                table.AddPicture(CalendarParts.Crowns[KTRDailyChallengeStatus.CompletedOnTime], PictureSize, PictureSize);
                table.AddTrophy(PictureSize).LoadTrophy(month: 0, KTRDailyChallengeTrophyType.Gold, withWreath: true, isDisabled: false);
            }),
            Page(LocKey.KTR.ACHIEVEMENTS_TUTORIAL_3_TITLE, LocKey.KTR.ACHIEVEMENTS_TUTORIAL_3_BODY, static table =>
                table.AddPicture(new(KTRWinningAnimationsList.Default.Find("SnailShell")!.winningAnimationIcon!), AnimationWidth, AnimationHeight))));

    static Action<SceneObject> Page(Wording heading, Wording text, Action<SceneObject> draw) => PaginatedPopupView.Page(TableHeight, table =>
    {
        // Comes before draw, so that crown and trophy on the second page join a row that is
        // already set up.
        table.StandInRow(Style.Wide, ChildAlignment.MiddleCenter);
        draw(table);
    }, text, heading);
}
