using Gildrun.Daily;
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>What the bar over the table shows of the player's progress.</summary>
public sealed class KTRProgressionElements : KTRMultiLayoutElementBase
{
    /// <summary>Slides in and out.</summary>
    public UIRect bar = null!;
    public Group showHideCanvasGroup = null!;

    public Label textCurrentTitle = null!;
    public Label barLvlLabel = null!;
    public Label barXPLabel = null!;
    public KTRHorizontalFill sliderXP = null!;
    public KTRDailyStreakUITracker dailyStreakContainer = null!;
    public Material editableProgressMaterial = null!;
    public Picture xpProgressCoinIcon = null!;
    public ClipPlayer xpCoinAnimation = null!;
    public Particles xpCoinSparks = null!;
    public ClipPlayer levelUpAnim = null!;
    public KTRProgressionParticles experienceParticles = null!;

    /// <summary>Darkens the table behind the victory words.</summary>
    public Group shortenedAnimationGradient = null!;

    public KTRTMPButton titlesButton = null!;

    /// <summary>Says that there is a list of titles to open.</summary>
    public Picture titlesArrow = null!;

    /// <summary>The list of titles, and the dark around it.</summary>
    public Group titlesCanvasGroup = null!;
    public KTRBackgroundDimmer titlesDarkeningBG = null!;
    public KTRToggleGroup toggleGender = null!;
    public SceneObject titleList = null!;
}
