namespace Gildrun.Tests.Core.Storage;

/// <summary>A test that is shown as skipped where no small disk can be mounted.</summary>
sealed class SmallDiskFactAttribute : FactAttribute
{
    public SmallDiskFactAttribute()
    {
        using var disk = new SmallDisk();
        if (!disk.IsThere) Skip = "Mounting a small file system needs an administrator of a Linux machine.";
    }
}
