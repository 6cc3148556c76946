namespace Gildrun.Platform;

/// <summary>Where on the screen a banner stands.</summary>
public enum BannerAdPosition { TopLeft, TopCenter, TopRight, Centered, BottomLeft, BottomCenter, BottomRight }
