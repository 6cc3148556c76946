using Gildrun.Platform;

namespace Gildrun.Tests;

/// <summary>A system that shows reminders while the game is closed, as long as it is not disposed.</summary>
sealed class RemindingPhone : DesktopSystem, IPhoneSystem, IDisposable
{
    readonly IPhoneSystem usual = IPhoneSystem.Current;

    public RemindingPhone() => IPhoneSystem.Current = this;

    bool IPhoneSystem.RemindsWhileClosed => true;

    public void Dispose() => IPhoneSystem.Current = usual;
}
