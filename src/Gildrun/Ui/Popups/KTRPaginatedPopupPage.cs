namespace Gildrun.Ui;

/// <summary>One page of a popup; a concrete popup puts its content below it.</summary>
public sealed class KTRPaginatedPopupPage : Component
{
    public Group group = null!;
}
