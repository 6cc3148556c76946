namespace Gildrun.Platform;

/// <summary>An advert that the game draws itself. Pictures come as they are in a file.</summary>
public sealed record NativeAd(string titleText, string mainText, string callToAction, byte[]? iconImage, byte[]? privacyImage);
