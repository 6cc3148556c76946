using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>What the popup for a new level shows.</summary>
public sealed class KTRLevelUpElements : PanelElements
{
    public Label medallionLevel = null!;
    public Label txtReward = null!;
    public SceneObject rewardArea = null!;

    /// <summary>Golden leaves, for every fiftieth level.</summary>
    public SceneObject significantLevelObject = null!;
    public KTRTMPButton doneButton = null!;
}
