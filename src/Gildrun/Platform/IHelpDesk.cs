namespace Gildrun.Platform;

/// <summary>Answers to common questions, and talks with support. It gets facts about the game with each call.</summary>
public interface IHelpDesk
{
    /// <summary>What happens there, by its name and with its details, on any thread.</summary>
    event Action<string, IReadOnlyDictionary<string, object?>>? Happened;

    void ShowFaqs(IReadOnlyDictionary<string, object> facts);
    void ShowFaqSection(string section, IReadOnlyDictionary<string, object> facts);
    void ShowFaq(string id, IReadOnlyDictionary<string, object> facts);
    void ShowConversation(IReadOnlyDictionary<string, object> facts);

    /// <summary>The answer is something that happens.</summary>
    void RequestUnreadMessageCount();
}
