using System.Text;
using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>
/// What the cloud held at the last merge, in two files by turns. The saved state names the right one by its hash: until a save stands that
/// knows the new copy, the old one is still there.
/// </summary>
sealed class CloudCopies(string fileName)
{
    int current;

    public string[] Files { get; } = FilesFor(fileName);

    public string? Text { get; private set; }

    /// <summary>No save is known to stand yet that belongs to the present copy.</summary>
    public bool IsNewerWaiting { get; private set; }

    /// <summary>Empty when no copy counts.</summary>
    public string Hash
    {
        get;
        set
        {
            field = value;
            if (Text is not null && KTRUtil.CalcMD5(Text) != value) Text = null;
        }
    } = "";

    public static string[] FilesFor(string fileName) =>
        [Path.Combine(Folders.Data, fileName), Path.Combine(Folders.Data, Path.ChangeExtension(fileName, ".2.txt"))];

    /// <summary>A file that fits no saved hash was written by a program that ended too early.</summary>
    public void Load()
    {
        (Text, IsNewerWaiting) = (null, false);
        for (var i = 0; i < Files.Length && Text is null && Hash != ""; i++)
            if (Read(Files[i]) is { } text && KTRUtil.CalcMD5(text) == Hash) (Text, current) = (text, i);
    }

    /// <summary>Writes a copy beside the present one. It does not count yet.</summary>
    public bool Put(string text) => Write(Files[1 - current], text);

    /// <summary>What was written last counts from now on, here and in the next save.</summary>
    public void Take(string text)
    {
        (Text, IsNewerWaiting) = (text, true);
        Hash = KTRUtil.CalcMD5(text);
    }

    /// <summary>The save stands, so the next copy may replace the old one.</summary>
    public void Settle()
    {
        if (IsNewerWaiting) current = 1 - current;
        IsNewerWaiting = false;
    }

    /// <summary>Null when there is none, or none that can be opened.</summary>
    public static string? Read(string path)
    {
        try
        {
            return SafeFile.MayExist(path) ? File.ReadAllText(path) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KTRLogger.LogException(exception);
            return null;
        }
    }

    public static bool Write(string path, string text)
    {
        try
        {
            SafeFile.Write(path, Encoding.UTF8.GetBytes(text));
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KTRLogger.LogException(exception);
            return false;
        }
    }
}
