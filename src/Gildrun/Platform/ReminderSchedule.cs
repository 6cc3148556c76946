using System.Text;

namespace Gildrun.Platform;

/// <summary>
/// Where the system would keep what it is to remind the player of. Nothing reminds while the program is closed; what is planned can be read
/// in a file beside the saves.
/// </summary>
public sealed class ReminderSchedule
{
    public const string FileName = "reminders.json";

    string written = "";

    /// <summary>Shows the plan, in the order in which it falls due.</summary>
    public void Show(IEnumerable<IReadOnlyDictionary<string, object?>> reminders)
    {
        var text = Json.Write(reminders);
        if (text == written) return;

        written = text;
        try
        {
            SafeFile.Write(Path.Combine(Folders.Data, FileName), Encoding.UTF8.GetBytes(text));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "The plan of reminders could not be written");
        }
    }
}
