namespace Gildrun.CardGame;

/// <summary>What a server has sent to play against, one match after another.</summary>
public sealed class KTRMultiplayerGhostMatches
{
    /// <summary>The next one to play.</summary>
    public int matchIndex;
    public List<KTRMultiplayerGhostMatch> matches = [];

    public int numMatchesRemaining => matches.Count - matchIndex;

    /// <summary>Null when none is left.</summary>
    public KTRMultiplayerGhostMatch? PeekMatch() => matches.ElementAtOrDefault(matchIndex);

    public KTRMultiplayerGhostMatch? DequeueMatch()
    {
        var next = PeekMatch();
        if (next is not null) matchIndex++;
        return next;
    }
}
