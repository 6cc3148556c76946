/*
 * Builds the parts of a goal row and of a star, and hands them to KTRGoalView and GoalStar, which
 * work with them later. AddGoal lays two states over each other, one for an open goal and one for
 * a reached goal, with a pale cover that can fade both. AddStar does the same on a small scale
 * with an empty and a full star. GoalsView and GoalsTutorialView both use these two methods, so a
 * change here shows in both places.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>The look of a goal in a row, and of the stars that stand for all three.</summary>
static class GoalRowView
{
    const float RowHeight = 206;
    const float MedalSize = 148;
    const float Spacing = 30, Inset = 28;
    const float CoinSize = 68, RewardWidth = 196;
    const float ProgressWidth = 420;
    const float SwapSize = 104, PlaySize = 128;
    const float LineGap = 4;

    static readonly TextStyle descriptionText = Style.RowText with { Size = 50 };
    /// <summary>
    /// At 0.62 the cover still lets 38 percent of the row through.
    /// </summary>
    static readonly Color faded = Style.Ivory.WithAlpha(0.62f);

    public static KTRGoalView AddGoal(this SceneObject list, int index) => list.AddElement("Goal", row =>
    {
        row.TakeSize(0, RowHeight).FlexibleWidth = 1;
        row.Add<KTRGoalView>(view =>
        {
            // Must be set before AddOpen, which picks the medal by it.
            view.goalIndex = index;
            // Both states hang below this one object, so whatever turns or fades flipRoot takes
            // them along together.
            var turning = SceneObject.ForInterface("Turning", row);
            turning.Rect.Fill();
            view.flipRoot = turning.Add<Group>();
            AddOpen(view, turning);
            AddReached(view, turning);
            // Made after the two states, so that it lies over whichever of them is active. It has
            // no sprite, just the colour, and starts switched off.
            view.disableOverlay = turning.AddCover("Faded", null).Object.Add<Group>();
            view.disableOverlay.Get<Picture>()!.Color = faded;
            view.disableOverlay.Object.Active = false;
        });
    }).Get<KTRGoalView>()!;

    public static GoalStar AddStar(this SceneObject row, float size) => row.AddElement("Star", made =>
    {
        made.TakeSize(size, size);
        made.Add<GoalStar>(star =>
        {
            star.glow = made.AddGlow();
            star.sparks = made.AddSparks(static sparks =>
            {
                (sparks.Radius, sparks.SizeOverLife) = (50, Curve.EaseInOut(0, 1, 1, 0));
                (sparks.StartSize, sparks.StartSpeed, sparks.Lifetime) = (new(24, 64), new(120, 420), new(0.4f, 0.8f));
            });
            star.goalIncompleteParent = made.AddCover("Empty", Occasions.EmptyStar).Object;
            // Both fields lead to the same object: GoalStar fades it through the group and swells
            // it through the transform.
            var full = made.AddCover("Full", Occasions.Star);
            (star.goalCompleteParent, star.goalCompleteCheckmark) = (full.Object.Add<Group>(), full.Transform);
            // SetChecked reads this flag as the present state, so a new star has to start as not
            // achieved.
            full.Object.Active = false;
        });
    }).Get<GoalStar>()!;

    static void AddOpen(KTRGoalView view, SceneObject row)
    {
        var open = view.parentIncomplete = AddState(row, "Open", Frames.Row);
        // Pictures are numbered from 1 and slots from 0, so slot 2 gets picture 3.
        open.AddPicture(Occasions.Goal(view.goalIndex + 1), MedalSize, MedalSize);
        var words = AddWords(open);
        view.textDescription = AddDescription(words);
        view.parentProgress = words.AddElement("Progress", made =>
        {
            made.StandInRow(Style.Near);
            var place = SceneObject.ForInterface("Place", made);
            // The bar would like 420 but may shrink down to 0, which leaves room for the text
            // beside it in a narrow row.
            place.Add<LayoutElement>(static size => (size.MinWidth, size.PreferredWidth) = (0, ProgressWidth));
            place.StandInColumn(0, ChildAlignment.MiddleLeft);
            view.sliderProgress = place.AddProgress(height: Style.SmallProgressHeight);
            view.textProgress = made.AddLine(Style.CaptionText, "", Style.SoftInk);
        });
        (view.coinIconTransform, view.textRewardQty) = AddReward(open);
        view.buttonSkip = open.AddRoundButton(ButtonStyle.Ivory, Icons.Swap, SwapSize).AddTooltip(LocKey.KTR.GOALS_SKIP_BUTTON);
        view.buttonPlay = open.AddRoundButton(ButtonStyle.Green, Icons.Play, PlaySize);
    }

    static void AddReached(KTRGoalView view, SceneObject row)
    {
        // Has the same medal size, words and reward as the open state, so that nothing jumps when
        // one takes the place of the other.
        var reached = AddState(row, "Reached", Frames.MarkedRow);
        view.parentComplete = reached.Add<Group>();
        view.parentCheckmarkScale = reached.AddPicture(Occasions.GoalDone, MedalSize, MedalSize).Transform;
        view.textDescriptionComplete = AddDescription(AddWords(reached));
        // The coin of this state is not handed on; coinIconTransform stays with the one in the
        // open state.
        view.textRewardComplete = AddReward(reached).Amount;
        // Both states fill the same place, so one of them has to be off, and a new row begins as
        // open.
        reached.Active = false;
    }

    static SceneObject AddState(SceneObject row, string name, Sprite face)
    {
        var state = row.AddCover(name, face).Object;
        state.StandInRow(Spacing).Padding = new(Inset, 0, Inset, 0);
        return state;
    }

    static SceneObject AddWords(SceneObject state)
    {
        var words = SceneObject.ForInterface("Words", state);
        words.StandInColumn(LineGap, ChildAlignment.MiddleLeft);
        // The words take the width that medal, reward and buttons leave over.
        words.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        return words;
    }

    static Label AddDescription(SceneObject words)
    {
        var text = words.AddLine(descriptionText, "", Style.Ink);
        // Relies on AddLine having put a TextHeight on the label; without one this would fail
        // while the row is built.
        text.Get<TextHeight>()!.Most = 2.6f;
        return text;
    }

    static (Transform Coin, Label Amount) AddReward(SceneObject state)
    {
        var reward = SceneObject.ForInterface("Reward", state);
        reward.TakeSize(RewardWidth, 0);
        // With a fixed width and alignment to the right, the coins of all rows stand below each
        // other, however long the amounts are.
        reward.StandInRow(Style.Tight, ChildAlignment.MiddleRight);
        // Added before the coin, and so stands in front of it, although the result names the coin
        // first.
        var amount = reward.AddNumber("");
        return (reward.AddPicture(Occasions.ExperienceCoin, CoinSize, CoinSize).Transform, amount);
    }
}
