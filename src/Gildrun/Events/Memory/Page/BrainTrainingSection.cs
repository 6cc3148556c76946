using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>One of the two games on the event's page, with its points on the way to the next badge.</summary>
public sealed class BrainTrainingSection : Component
{
    /// <summary>A way into the game, too.</summary>
    public Picture icon = null!;
    public Button groupImageButton = null!;
    public Label headerText = null!, descText = null!, pointText = null!;
    public KTRHorizontalFill pointBar = null!;

    public BrainTrainingGame game { get; set; }

    /// <summary>Where sparks land.</summary>
    public Transform Target => pointBar.Transform.Parent!;

    public void Show(KTRBrainTrainingEventDefinition.BrainTrainingEventGameType type)
    {
        icon.Sprite = type.icon;
        headerText.Text = type.brainGameName.Get();
        descText.Text = string.Format(KTRLocalization.currentCulture, type.brainGameDescription.Get(), KTRLocalization.Get(LocKey.Game.APP_TITLE));
    }

    public void ShowPoints(float points, int full)
    {
        pointBar.FillAmount = points / full;
        var count = (int)MathF.Round(points);
        pointText.Text = count >= full ? KTRLocalization.Get(LocKey.KTR.BRAIN_TRAINING_EVENT_PAGE_POINTS_FULL_TEXT) : $"{count} / {full}";
    }
}
