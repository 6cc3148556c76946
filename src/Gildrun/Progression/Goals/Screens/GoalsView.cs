/*
 * Builds the goals popup and fills the fields of KTRGoalsElements, which holds the parts for later
 * use. The band comes first, with the stars, their links and the chest on one side and the words
 * about the bonus on the other. Below it stand the rows from GoalRowView and then the buttons.
 * Stars, links and rows are arrays in slot order, so one index means the same goal in all of them.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>A dark band with three stars and the chest to which they lead, above the rows with the goals.</summary>
static class GoalsView
{
    const float Width = 1800;
    const float BandHeight = 232;
    const float StarSize = 148, ChestSize = 176;
    const float ListEdge = 8;
    const float LinkWidth = 44, LinkHeight = 8;
    const float CoinSize = 68;

    static readonly TextStyle bonusText = Style.SectionText with { Size = 54, SmallestSize = 42 };

    public static readonly Template<KTRGoalsElements> Any = Template.For<KTRGoalsElements>("Goals", static popup =>
    {
        var panel = popup.AddPanel(LocKey.KTR.GOALS, Width);
        // One group over the whole panel, through which everything in it can be reached at once.
        popup.controls = panel.Add<Group>();
        popup.infoButton = panel.AddHelpButton();
        popup.textCountdownTimer = panel.AddText(Style.SecondText with { Align = TextAlign.Center }, "", Style.SoftInk);
        AddBand(popup, panel);
        var list = panel.AddList();
        // A tick that swells, and the line around a row, must not be cut off.
        list.Get<LineGroup>()!.Padding = new(0, ListEdge, 0, ListEdge);
        // The list is the content inside the scroll view, so the view itself has to be looked up
        // among its parents.
        popup.goalScrollRect = list.GetInParents<ScrollView>()!;
        // The slot goes into the row as its goalIndex, so the order of this array must stay that
        // of the slots.
        popup.goalViews = [.. Enumerable.Range(0, KTRGoalsManager.numGoalSlots).Select(slot => list.AddGoal(slot))];
        var buttons = panel.AddButtonRow();
        popup.buttonNewGoals = buttons.AddButton(ButtonStyle.Gold, LocKey.KTR.GOALS_NEW_BUTTON, Icons.Goals);
        KTRBadge.SetVideoMark(popup.buttonNewGoals.Object, isShown: true);
        popup.buttonDone = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.DONE, Icons.Check);
    });

    static void AddBand(KTRGoalsElements popup, SceneObject panel) => panel.AddElement("Band", band =>
    {
        band.TakeSize(0, BandHeight).FlexibleWidth = 1;
        // The felt is mere background and must not catch touches.
        band.Add<Picture>(static felt => (felt.Sprite, felt.TakesHits) = (Frames.Felt, false));
        band.StandInRow(Style.Gap).Padding = new(Style.Wide, 0, Style.Wide, 0);
        var way = SceneObject.ForInterface("Way", band);
        way.StandInRow(Style.Tight);
        (popup.stars, popup.links) = AddStars(way);
        var chest = SceneObject.ForInterface("Chest", way);
        chest.TakeSize(ChestSize, ChestSize);
        // Despite the field's name this is the chest, with its glow and picture below it, so
        // moving or scaling it takes both along.
        popup.bonusCoinIconTransform = chest.Transform;
        // Made before the picture, so that the light lies behind the chest.
        popup.bonusGlow = chest.AddGlow();
        chest.AddCover("Picture", Occasions.Chest);
        AddBonus(popup, band);
    });

    static (GoalStar[], Picture[]) AddStars(SceneObject way)
    {
        // There are as many links as stars, because one follows each star: the first two lead to
        // the next star and the third to the chest.
        var (stars, links) = (new GoalStar[KTRGoalsManager.numGoalSlots], new Picture[KTRGoalsManager.numGoalSlots]);
        for (var i = 0; i < stars.Length; i++)
        {
            stars[i] = way.AddStar(StarSize);
            links[i] = way.AddPicture(null, LinkWidth, LinkHeight);
            // The links have no sprite, so their colour is all that shows, and they begin in that
            // of a bonus not yet earned.
            links[i].Color = KTRGoalsElements.BonusIncompleteColor;
        }
        return (stars, links);
    }

    static void AddBonus(KTRGoalsElements popup, SceneObject band)
    {
        var place = SceneObject.ForInterface("Bonus", band);
        place.TakeSize(0, BandHeight).FlexibleWidth = 1;
        // Both texts fill the same place, so the one for the earned bonus is switched off below
        // until it is needed.
        popup.bonusIncompleteParent = AddWords(place, LocKey.KTR.GOALS_BONUS, Style.PaleInk);
        popup.bonusCompleteParent = AddWords(place, LocKey.KTR.GOALS_BONUS_EARNED, Style.LightGold);
        popup.bonusCompleteParent.Object.Active = false;
    }

    static Group AddWords(SceneObject place, Wording text, Color color)
    {
        var words = SceneObject.ForInterface("Words", place);
        words.Rect.Fill();
        words.StandInColumn(Style.Tight, ChildAlignment.MiddleLeft);
        words.AddLine(bonusText, text, color);
        var reward = SceneObject.ForInterface("Reward", words);
        reward.StandInRow(Style.Tight);
        reward.AddPicture(Occasions.ExperienceCoin, CoinSize, CoinSize);
        // The amount is put into the text while the popup is built, and both versions show the
        // same one.
        reward.AddLine(Style.RowText, KTRLocalization.Get(LocKey.KTR.ADD_XP, KTRGoalsManager.bonusExperience.ToDelimitedString()), color);
        // The group sits on the object that holds line and reward, so the two can be shown, hidden
        // or faded as one.
        return words.Add<Group>();
    }
}
