/*
 * Gives its rectangle one of up to four pairs of anchors, by orientation and by whether this is a
 * tablet. It does so when enabled; a later turn takes effect only when one of the public methods
 * is called.
 */
namespace Gildrun.Ui;

/// <summary>Ties its rectangle to other anchors in upright windows than in wide ones.</summary>
public sealed class KTROrientationAnchors : Component
{
    public readonly record struct Anchors(Vector2 Min, Vector2 Max);

    public Anchors landscape;
    public Anchors portrait;

    /// <summary>Where tablets need others.</summary>
    public Anchors? tabletLandscape;
    public Anchors? tabletPortrait;

    /// <summary>Decides by its orientation.</summary>
    public KTROrientationChangeEvent orientationReference = null!;

    public void UpdateOrientationAnchors()
    {
        // Before the first size is known the orientation is null, and the portrait anchors are
        // taken.
        if (orientationReference.currentScreenOrientation == ScreenOrientation.LandscapeLeft) SetLandscapeOrientation();
        else SetPortraitOrientation();
    }

    public void SetLandscapeOrientation() => Apply(landscape, tabletLandscape);
    public void SetPortraitOrientation() => Apply(portrait, tabletPortrait);

    protected override void OnEnabled() => UpdateOrientationAnchors();

    void Apply(Anchors usual, Anchors? onTablet)
    {
        // A tablet without a pair of its own gets the usual one. Nothing is changed while the
        // component is not live.
        if (IsLive) (Rect.AnchorMin, Rect.AnchorMax) = KTRUIManager.isTablet && onTablet is { } special ? (special.Min, special.Max) : (usual.Min, usual.Max);
    }
}
