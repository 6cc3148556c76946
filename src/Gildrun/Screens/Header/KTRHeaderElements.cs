using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>What the header shows.</summary>
public sealed class KTRHeaderElements : KTRMultiLayoutElementBase
{
    public Label scoreLabel = null!;
    public Label timeLabel = null!;
    public Label movesLabel = null!;

    /// <summary>What makes room for a task.</summary>
    public SceneObject[] statsContainers = [];
    public KTRObjectiveHeaderElements objectiveHeaderElements = null!;

    /// <summary>The coins of an expedition, in place of the figures. The meter comes by itself.</summary>
    public SceneObject expeditionContainer = null!;
    public ExpeditionStreakMeter streakMeter = null!;

    /// <summary>Takes the header away and brings it back.</summary>
    public KTRToggleableAnchorContainer headerToggleContainer = null!;
}
