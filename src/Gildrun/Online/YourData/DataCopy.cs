using System.Globalization;
using System.Net;
using System.Text;
using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>
/// Copies what the game keeps of the player into a folder, so that they can read it or take it along. A page there tells what it is. For
/// any thread.
/// </summary>
static class DataCopy
{
    public const string PageName = "index.html";
    const string ProgressName = "progress.txt";

    /// <summary>
    /// Made anew where there is one already, all of it or nothing. The folder is the player's: what the game no longer keeps stays there.
    /// </summary>
    public static void Write(string folder)
    {
        var files = new Dictionary<string, byte[]> { [Path.Combine(folder, ProgressName)] = Encoding.UTF8.GetBytes(ReadProgress()) };
        var rows = new StringBuilder(Row(ProgressName, "Your games, levels, statistics and settings: all that is in your saved game, a line for each value"));
        foreach (var (path, about) in KeptFiles.All)
        {
            if (about is null || !File.Exists(path)) continue;

            var name = Path.GetFileName(path);
            files[Path.Combine(folder, name)] = File.ReadAllBytes(path);
            rows.Append(Row(name, about));
        }
        var page = File.ReadAllText(Path.Combine(Resources.Root, "Pages/copy.html"));
        var time = KTRDateTime.Now.ToString("d MMMM yyyy, HH:mm", CultureInfo.InvariantCulture);
        files[Path.Combine(folder, PageName)] = Encoding.UTF8.GetBytes(page.Replace("{time}", time).Replace("{files}", rows.ToString()));
        Directory.CreateDirectory(folder);
        SafeFile.WriteTogether(files);
    }

    static string Row(string file, string about) => $"<li><a href=\"{file}\">{file}</a> {WebUtility.HtmlEncode(about)}</li>\n";

    static string ReadProgress()
    {
        var save = new KTRPlayerPrefs(Folders.Data);
        save.LoadPrefs();
        var entries = save.GetDictionary().OrderBy(static entry => entry.Key, StringComparer.Ordinal);
        return string.Concat(entries.Select(static entry => $"{entry.Key} = {Describe(entry.Value)}\n"));
    }

    // A save has dates as numbers of eighteen digits.
    static string Describe(object? value) => value is long number && TryReadDate(number) is { } date
        ? date.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture)
        : Convert.ToString(value, CultureInfo.InvariantCulture)!;

    static DateTime? TryReadDate(long number)
    {
        try
        {
            return DateTime.FromBinary(number) is { Year: > 2000 and < 2200 } date ? date : null;
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
