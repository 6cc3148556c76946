namespace Gildrun.Maps;

/// <summary>The badge that a level brings, and what lies there before it is won. Later ones have a rim.</summary>
public sealed record KTREventsHubSagaMapBadgeNodeConfigData(Sprite badgeSprite, Sprite badgeLockedSprite, Sprite? borderSprite)
{
    /// <summary>Tints the badge once it is earned.</summary>
    public Color badgeColor { get; init; } = Color.White;
}
