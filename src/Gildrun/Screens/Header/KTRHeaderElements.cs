using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>What the header shows.</summary>
public sealed class KTRHeaderElements : KTRMultiLayoutElementBase
{
    // Between the button and the score.
    const float Gap = 36;

    public Label scoreLabel = null!;
    public Label timeLabel = null!;
    public Label movesLabel = null!;

    /// <summary>Stands before the score, for the deals that lead somewhere.</summary>
    public Button dealTypeButton = null!;
    public Picture dealTypeImage = null!;
    public UIRect score = null!;

    /// <summary>The ground of the score, where that is not as wide as the window.</summary>
    public UIRect? scoreTab;

    /// <summary>What makes room for a task.</summary>
    public SceneObject[] statsContainers = [];
    public KTRObjectiveHeaderElements objectiveHeaderElements = null!;

    /// <summary>The coins of an expedition, in place of the figures. The meter comes by itself.</summary>
    public SceneObject expeditionContainer = null!;
    public ExpeditionStreakMeter streakMeter = null!;

    /// <summary>Takes the header away and brings it back.</summary>
    public KTRToggleableAnchorContainer headerToggleContainer = null!;

    public void SetDealTypeButtonVisible(bool isVisible)
    {
        if (dealTypeButton.Object.Active == isVisible) return;

        dealTypeButton.Object.Active = isVisible;
        var room = (Style.LargeIcon + Gap) * (isVisible ? 1 : -1);
        score.OffsetMin += new Vector2(room, 0);
        scoreTab?.OffsetMax += new Vector2(room, 0);
    }
}
