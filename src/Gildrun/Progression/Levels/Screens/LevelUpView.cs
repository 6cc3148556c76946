/*
 * Builds the level-up popup as a template and hands the parts that change, such as the number, the
 * reward text and the done button, to KTRLevelUpElements. The builder puts in the falling leaves,
 * then a panel with the medallion, the ribbon and the button. Number and reward get no content
 * here; other code has to fill them.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>A medallion with the level between laurels, before turning rays.</summary>
static class LevelUpView
{
    // The free middle of the medallion.
    const float NumberPart = 0.42f;
    const float RibbonHeight = 240, RibbonPadding = 112;
    const float CelebrationSeconds = 7;

    static readonly TextStyle numberText = Style.DisplayText with { SmallestSize = 40 };
    static readonly TextStyle rewardText = Style.SectionText with { Align = TextAlign.Center, SmallestSize = 32, LineHeight = 1.05f };

    // Slower and slower: whoever leaves the game like that should not have it drawn for hours.
    static readonly Clip turningRays = new Clip("Rays", KTRTweenerBase.TimeToRest)
        .Turn("", new(new CurveKey(0, 0, 0, 9), new(KTRTweenerBase.TimeToRest, 110, 0, 0)));

    public static readonly Template<KTRLevelUpElements> Any = Template.For<KTRLevelUpElements>("Level up", static popup =>
    {
        // Added first, so that the panel is drawn over the leaves.
        popup.significantLevelObject = AddCelebration(popup.Object);
        var panel = popup.AddPanel("", medallion: Occasions.LevelMedallion);
        var medallion = panel.Get<Medallion>()!;
        // The empty path in the clip means the object that carries the player, so the light turns
        // while the number stands still.
        medallion.AddLight("rays").Object.Add<ClipPlayer>(static player => player.DefaultClip = turningRays);
        popup.medallionLevel = medallion.AddText(numberText, Style.Ivory, NumberPart);
        popup.rewardArea = panel.AddElement("Title", made =>
        {
            made.TakeSize(0, RibbonHeight).FlexibleWidth = 1;
            made.Add<Picture>(static ribbon => ribbon.Sprite = Occasions.TitleRibbon);
            made.StandInRow(0, ChildAlignment.MiddleCenter).Padding = new(RibbonPadding, Style.Tight, RibbonPadding, 0);
            popup.txtReward = made.AddLine(rewardText, "", Style.Ivory);
        });
        popup.doneButton = panel.AddButton(ButtonStyle.Green, LocKey.KTR.DONE, Icons.Check);
    });

    static SceneObject AddCelebration(SceneObject screen)
    {
        // Leaves come for 7 seconds and live up to 4.5 more, so the last is gone after about 11.5.
        // They start in a box 3400 wide around the middle of the upper edge.
        var leaves = screen.AddParticles("Leaves", Occasions.Leaf, static leaves =>
        {
            (leaves.Rate, leaves.Duration, leaves.PlayOnEnabled) = (26, CelebrationSeconds, true);
            (leaves.Shape, leaves.BoxSize) = (ParticleShape.Box, new(3400, 60));
            (leaves.StartSize, leaves.StartSpeed, leaves.Lifetime) = (new(50, 110), new(0, 120), new(3, 4.5f));
            (leaves.Gravity, leaves.MostSpin) = (260, 160);
        }).Object;
        (leaves.Rect.AnchorMin, leaves.Rect.AnchorMax) = (new(0.5f, 1), new(0.5f, 1));
        return leaves;
    }
}
