namespace Gildrun.Ui;

/// <summary>What a controller may touch of its screen, made by the screen's build method. One set for each layout that differs.</summary>
public abstract class KTRMultiLayoutElementBase : Component, KTRIMultiLayoutElement
{
    public KTRLayout layoutType { get; set; } = new();

    /// <summary>What slides in and out; the whole screen when null.</summary>
    public Transform? presentationTarget { get; set; }

    /// <summary>How the screen comes and goes; null for at once.</summary>
    public KTRPresentationParams? presentationParams { get; set; }

    /// <summary>Whether nothing behind the screen can be seen.</summary>
    public bool isCovering { get; set; }

    public bool constrainToSafeArea { get; set; }
}
