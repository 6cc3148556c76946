using Gildrun.Maps;

namespace Gildrun.Events;

/// <summary>The event of one week of the year: its name, its badge and the country of its map.</summary>
public class KTRHolidayEventDefinition(string badge, MapScenery scenery, string[] decorations) : KTREventDefinitionSO, KTRIEventAssets
{
    const int Animals = 24;

    /// <summary>The name of its picture.</summary>
    public string badge { get; } = badge;

    public MapScenery mapTheme { get; } = scenery;

    /// <summary>Stand beside certain levels, one after another, once these are won.</summary>
    public string[] decorationRevealedResources { get; } = decorations;

    /// <summary>What stands beside the way in any case.</summary>
    public virtual KTRSagaMapPropsDefinitions? propsDefinitions => null;

    public override KTRIEventAssets assets => this;
    public override KTREventRewards rewards { get; } = new BadgeRewards(new SteppedBadge(badge));

    /// <summary>Lies on the map where the badge is still to be earned.</summary>
    public Sprite lockedBadge => SteppedBadge.Load($"{badge}-grey");

    /// <summary>The animal that goes along the way.</summary>
    public Sprite? markerSprite => Resources.Load<Sprite>($"Images/People/p{(definitionId - 1) % Animals + 1:00}");

    public Sprite eventHubIcon => SteppedBadge.Load(badge);
    public Sprite? eventHubIconCompleted => null;
    public Sprite? eventHubIconShadow => null;
    public Sprite? eventHubLockedOverlay => null;
    public Sprite eventHubBackground => Resources.Load<Sprite>($"Images/Maps/{mapTheme.Name}/card")!;
    public Sprite playfieldButtonIcon => eventHubIcon;
    public Sprite eventPromptIcon => eventHubIcon;
    public Sprite? eventHubIconBarEmptyIcon => null;
    public Sprite? GetEventHubBarIcon(int index) => null;

    public override KTREventHubWidgetThemeDefinition GetEventHubTheme() => new(mapTheme.Ground, KTREventHubWidgetThemeDefinition.Usual.footerColor);
}
