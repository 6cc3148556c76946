/*
 * Checks the ways a player can reach support: a mail link filled with facts about the game, a file
 * for facts that don't fit into the link, and a help desk that replaces the mail. Each test calls
 * the action in GameManager's WayToSupport and then reads what the host was asked to open or what
 * the fake desk was asked to show. The mail tests depend on a contacts file in the data folder,
 * which is deleted after each test.
 */
using Gildrun.Game;
using Gildrun.Platform;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Engagement;

public sealed class SupportTests : IDisposable
{
    static readonly string contacts = Path.Combine(Folders.Data, "contacts.json");

    readonly GameStage stage = new();

    public void Dispose()
    {
        // The contacts file is shared by path with whatever game starts next, so it has to go.
        // Deleting a file that was never written does no harm.
        stage.Dispose();
        File.Delete(contacts);
    }

    [Fact]
    public void A_letter_to_support_has_room_for_the_question_and_then_the_facts_by_name()
    {
        // Without a contacts file there is no way to support. Writing the file is enough to get
        // one, with no new start of the game.
        Assert.Null(GameManager.instance.WayToSupport);
        File.WriteAllText(contacts, """{ "mail": "help@games.example" }""");
        GameManager.instance.gameSettings.isAutoHintsEnabled = false;
        GameManager.instance.WayToSupport!();

        var letter = stage.Host.OpenedLink!.AbsoluteUri;
        Assert.StartsWith($"mailto:help@games.example?subject={Device.ProductName}%20Support&body=My%20problem%2Fcomment%20is%3A%0A%0A%0A%0A", letter);
        // The question takes the first line and three empty ones follow, so the facts begin at
        // index 4. The last piece after the split is dropped.
        var facts = Uri.UnescapeDataString(letter).Split("\n")[4..^1];
        Assert.Contains("Auto Hints : Off", facts);
        Assert.Contains("Screen Resolution : 1280 x 800", facts);
        Assert.Contains("Migration Date : N/A", facts);
        Assert.Contains("Current Game : " + GameManager.instance.gameLogic.logicState.GetCurrentDealDescription(), facts);
        Assert.DoesNotContain(facts, static fact => fact.StartsWith("tags"));
        var titles = facts.Select(static fact => fact.Split(" : ")[0]).ToArray();
        // Comparing with a list that is both distinct and sorted checks two rules at once: no
        // title comes twice, and titles are in invariant alphabetical order.
        Assert.Equal(titles.Distinct().Order(StringComparer.InvariantCulture), titles);
    }

    [Fact]
    public void Facts_that_are_too_long_for_a_link_lie_in_a_file_that_the_letter_names()
    {
        // The documents folder is static and outlives the test, so it is remembered here and put
        // back in the finally block.
        var documents = Folders.Documents;
        Folders.Documents = Directory.CreateTempSubdirectory("gildrun-documents").FullName;
        try
        {
            File.WriteAllText(contacts, """{ "mail": "help@games.example" }""");
            // A limit of 2000 characters is too short for the facts, which forces them into a
            // file.
            stage.Host.LongestLink = 2000;
            GameManager.instance.WayToSupport!();
            var file = Directory.GetFiles(Folders.Documents).Single();
            Assert.Contains(file, Uri.UnescapeDataString(stage.Host.OpenedLink!.AbsoluteUri));
            Assert.Contains("Auto Hints : On", File.ReadAllText(file));
        }
        finally
        {
            // Must come before the next line. Once the property points to the real documents
            // folder again, this call would delete that one with all it holds.
            Directory.Delete(Folders.Documents, recursive: true);
            Folders.Documents = documents;
        }
    }

    [Fact]
    public void A_help_desk_takes_the_place_of_the_letter_and_marks_each_new_answer_once()
    {
        var desk = new HelpDesk();
        // From here on the desk is used although no contacts file exists.
        GameManager.instance.helpshiftProvider = new(desk);
        GameManager.instance.WayToSupport!();
        Assert.Equal("questions", desk.Shown);
        Assert.Equal("android,new user,gildrun", ((Dictionary<string, string>)desk.Facts!["customMetadata"])["tags"]);

        desk.Unread = 1;
        var settings = UIManager.instance.toolBar.currentlyDisplayedElement.GetToolbarButton(KTRToolbarButtons.Settings)!;
        // The count of unread messages stays 1 in both rounds. The first round shows the badge,
        // the session that starts then clears it, and the second round must not bring it back for
        // the same message.
        foreach (var isNew in (bool[])[true, false])
        {
            GameManager.instance.helpshiftProvider.GetUnreadMessagesCount();
            Assert.Equal(isNew, settings.Object.GetInChildren<KTRBadge>().Exists());
            desk.Tell("helpshiftSessionStarted");
            stage.RunFor(1);
        }
        // With an unread answer waiting, the same action leads to the conversation instead of the
        // questions.
        GameManager.instance.WayToSupport!();
        Assert.Equal("conversation", desk.Shown);
    }

    /// <summary>
    /// Stands in for a help desk service: it remembers what was shown last and with which facts,
    /// and answers a request for the unread count at once, within the same call.
    /// </summary>
    sealed class HelpDesk : IHelpDesk
    {
        public event Action<string, IReadOnlyDictionary<string, object?>>? Happened;

        public int Unread { get; set; }
        public string Shown { get; private set; } = "";
        public IReadOnlyDictionary<string, object>? Facts { get; private set; }

        /// <summary>
        /// Needs a subscriber, as the event is raised without a null check. The provider has to be
        /// built around the desk first.
        /// </summary>
        public void Tell(string name) => Happened!(name, new Dictionary<string, object?> { ["count"] = Unread });
        public void RequestUnreadMessageCount() => Tell("receivedUnreadMessageCount");
        public void ShowFaqs(IReadOnlyDictionary<string, object> facts) => (Shown, Facts) = ("questions", facts);
        public void ShowConversation(IReadOnlyDictionary<string, object> facts) => (Shown, Facts) = ("conversation", facts);
        public void ShowFaqSection(string section, IReadOnlyDictionary<string, object> facts) { }
        public void ShowFaq(string id, IReadOnlyDictionary<string, object> facts) { }
    }
}
