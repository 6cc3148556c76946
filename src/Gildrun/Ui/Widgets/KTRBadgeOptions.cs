namespace Gildrun.Ui;

/// <summary>On an element: where its badge sits.</summary>
public sealed class KTRBadgeOptions : Component
{
    public KTRButtonBadgeOptions badgeOptions;
}
