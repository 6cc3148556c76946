using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>Where a badge sits on its element, and how large it is.</summary>
public readonly record struct KTRButtonBadgeOptions(
    KTRBadge.Location badgeLocation = KTRBadge.Location.BottomRight, PivotPreset pivot = PivotPreset.MiddleCenter, Vector2 offset = default, float scale = 1);
