using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>A number, a star or a plain dot that calls for attention. An element carries one at most.</summary>
public sealed class KTRBadge : Component
{
    public enum IconType { None = 0, Star = 1 }

    /// <summary>Where a badge sits on its element.</summary>
    public enum Location
    {
        TopRight = 0, TopCenter = 1, TopLeft = 2,
        MiddleLeft = 3, MiddleCenter = 4, MiddleRight = 5,
        BottomRight = 6, BottomCenter = 7, BottomLeft = 8,
    }

    public const string DEFAULT_BADGE_TEXT = "1";

    const float FadeTime = 0.25f;

    public Label textComponent = null!;
    public Picture starIcon = null!;

    /// <summary>Takes the place of the badge that the element carries. Without the default text it is a plain dot.</summary>
    public static KTRBadge Attach(SceneObject target, bool useDefaultText = true)
    {
        var badge = Attach(target, BadgeView.Any);
        if (useDefaultText) badge.SetContent(DEFAULT_BADGE_TEXT);
        else badge.RemoveContent();
        return badge;
    }

    /// <summary>Says whether what the element gives costs a video.</summary>
    public static void SetVideoMark(SceneObject target, bool isShown)
    {
        if (!isShown) Remove(target);
        else if (!target.GetInChildren<KTRBadge>(inactiveToo: true).Exists()) Attach(target, BadgeView.VideoMark);
    }

    /// <summary>The usual badge, or none.</summary>
    public static void SetShown(SceneObject target, bool isShown)
    {
        if (isShown) Attach(target);
        else Remove(target);
    }

    /// <summary>Also from an element that is hidden at the moment.</summary>
    public static void Remove(SceneObject target) => target.GetInChildren<KTRBadge>(inactiveToo: true)?.Object.Destroy();

    public void SetContent(string badgeText)
    {
        SetDisplayedIcon(IconType.None);
        textComponent.Object.Active = true;
        textComponent.Text = badgeText;
    }

    public void SetContent(IconType badgeImage)
    {
        RemoveContent();
        SetDisplayedIcon(badgeImage);
    }

    public void RemoveContent() => textComponent.Object.Active = false;

    public void SetPosition(Location location, PivotPreset pivot, Vector2 offset)
    {
        Rect.SetAnchor((AnchorPreset)PointOf(location));
        Rect.SetPivot(pivot);
        Rect.AnchoredPosition = offset;
    }

    /// <summary>Beside the words of a label, as they are shown now.</summary>
    public void SetPosition(Label label, Location location, PivotPreset pivot, Vector2 offset) =>
        SetPositionBeside(label, label.TextBounds.Size, location, pivot, offset);

    /// <summary>Beside the words of a label that is still to be laid out.</summary>
    public void SetPositionWithPreferredValues(Label label, Location location, PivotPreset pivot, Vector2 offset) =>
        SetPositionBeside(label, label.PreferredSize, location, pivot, offset);

    public void SetScale(float scale) => Rect.LocalScale = new(scale);

    public void ApplyOptions(KTRButtonBadgeOptions options)
    {
        SetPosition(options.badgeLocation, options.pivot, options.offset);
        SetScale(options.scale);
    }

    static KTRBadge Attach(SceneObject target, Template<KTRBadge> template)
    {
        Remove(target);
        var badge = template.Copy(target);
        badge.Get<Group>()!.FadeTo(1, FadeTime);
        if (target.Get<KTRBadgeOptions>() is { } options) badge.ApplyOptions(options.badgeOptions);
        return badge;
    }

    void SetPositionBeside(Label label, Vector2 words, Location location, PivotPreset pivot, Vector2 offset)
    {
        Rect.SetAnchor(AnchorPreset.MiddleCenter);
        Rect.SetPivot(pivot);
        var toSide = PointOf(location).ToFraction() - new Vector2(0.5f);
        Rect.LocalPosition = new(label.Rect.Area.Center + toSide * words + offset, 0);
    }

    void SetDisplayedIcon(IconType badgeImage) => starIcon.Object.Active = badgeImage == IconType.Star;

    static PivotPreset PointOf(Location location) => location switch
    {
        Location.TopRight => PivotPreset.TopRight,
        Location.TopCenter => PivotPreset.TopCenter,
        Location.TopLeft => PivotPreset.TopLeft,
        Location.MiddleLeft => PivotPreset.MiddleLeft,
        Location.MiddleRight => PivotPreset.MiddleRight,
        Location.BottomRight => PivotPreset.BottomRight,
        Location.BottomCenter => PivotPreset.BottomCenter,
        Location.BottomLeft => PivotPreset.BottomLeft,
        _ => PivotPreset.MiddleCenter,
    };
}
