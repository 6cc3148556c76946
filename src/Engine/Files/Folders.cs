using Engine.Program;

namespace Engine.Files;

/// <summary>Where the program keeps its files on this machine.</summary>
public static class Folders
{
    const string LockName = "in-use";

    static string? data;
    static FileStream? ownership;

    /// <summary>Lasting data of this player. Follows the system's conventions unless it was set.</summary>
    public static string Data
    {
        get
        {
            data ??= Path.Combine(
                Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
                Device.ProductName);
            try
            {
                Directory.CreateDirectory(data);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                // Then every write there fails and is reported; the program runs all the same.
            }
            return data;
        }
        // Without the separator that a shell appends: other starts find this program by the name of its folder.
        set => data = Path.TrimEndingDirectorySeparator(Path.GetFullPath(value));
    }

    /// <summary>Where players keep files of their own, and look for them. There may be no such folder yet.</summary>
    public static string Documents
    {
        // Some systems name none.
        get => field ??=
            Environment.GetFolderPath(Environment.SpecialFolder.MyDocuments, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } folder ? folder : Data;
        set;
    }

    /// <summary>What must never travel with the data, such as the key to parts of it. There may be no such folder yet; empty where the system names none.</summary>
    public static string Keys
    {
        get => field ??= Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } folder
            ? Path.Combine(folder, Device.ProductName + " keys")
            : "";
        set;
    }

    /// <summary>Another program keeps its data in this folder now, so nothing may be written there.</summary>
    public static bool IsDataOfAnother { get; private set; }

    /// <summary>Takes the data folder for as long as this program runs; false when another one has it.</summary>
    public static bool TryOwnData()
    {
        ownership?.Dispose();
        ownership = null;
        IsDataOfAnother = false;
        try
        {
            ownership = new(Path.Combine(Data, LockName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Where the lock can't be had for another reason, as on a full disk, the program runs all the same.
            IsDataOfAnother = IsHeld(exception);
        }
        return !IsDataOfAnother;
    }

    // A sharing violation of Windows, and "would block" on Linux and on macOS.
    static bool IsHeld(Exception exception) => exception.HResult is unchecked((int)0x80070020) or 11 or 35;
}
