namespace Gildrun.CardGame;

/// <summary>A background as a server describes it.</summary>
public sealed record KTRDynamicContentJsonBg
{
    public string name { get; init; } = "";

    /// <summary>Above 0. One that the game has already gives way to this one.</summary>
    public int uniqueId { get; init; }

    /// <summary>The address of a small picture.</summary>
    public string thumbnailImage { get; init; } = "";
    public KTRDynamicContentJsonAsset? mainAsset { get; init; }

    /// <summary>Whether it is offered.</summary>
    public bool isActive { get; init; }
    public int displayOrder { get; init; }

    // The names of the values in KTRDynamicContentBackgroundDefinition.
    public string scaleMode { get; init; } = "";
    public string rotationMode { get; init; } = "";
    public string portraitCropMode { get; init; } = "";
    public string landscapeCropMode { get; init; } = "";

    public KTRDynamicContentJsonBgCropData? cropPortrait { get; init; }
    public KTRDynamicContentJsonBgCropData? cropLandscape { get; init; }
}
