using Engine.Hosting;

namespace Engine.Files;

/// <summary>Where the program keeps its files on this machine.</summary>
public static class Folders
{
    static string? data;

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
        set => data = Path.GetFullPath(value);
    }
}
