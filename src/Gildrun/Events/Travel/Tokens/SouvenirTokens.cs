/*
 * Puts tokens on the cards of a deal and sends each one that is found to the task in the header.
 * The stat decides which cards have tokens and calls Reveal and Hide when a card turns; Reveal
 * starts a TokenFlight, whose end updates the progress shown.
 */
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Events;

/// <summary>The tokens of the deal on the table: those on their cards, and those that fly to the task.</summary>
sealed class SouvenirTokens
{
    const float gameWonDelay = 0.25f;

    readonly Dictionary<KTRCard, KTRTravelSouvenirCardToken> tokens = [];
    readonly Dictionary<KTRCard, TokenFlight> flights = [];
    KTRObjectiveGoal? task;
    /// <summary>
    /// In terms of Clock.RealTime.
    /// </summary>
    double allLanded;

    /// <summary>Until the last one has landed, in seconds.</summary>
    public float TimeLeft => flights.Count == 0 ? 0 : MathF.Max(0, (float)(allLanded - Clock.RealTime)) + gameWonDelay;

    public void AttachTokensToCards(KTRObjectiveGoal goal, KTRDealObjectiveStatFindTravelTokens stat)
    {
        var game = GameManager.instance.gameLogic;
        // Comes before the new task is set, so that flights stopped here still report to the old
        // one. It also drops the earlier subscription to onCleared.
        RemoveAllTokens();
        task = goal;
        stat.HideTokens([.. game.playfield.stock.cards], game.currDeal!.randomSeed);
        foreach (var card in stat.GetTokenCards(game.playfield.deck)) tokens[card] = KTRTravelSouvenirCardToken.AddTo(card);
        stat.onTokenCardRevealed = card => Reveal(card, stat);
        stat.onTokenCardHidden = Hide;
        game.playfield.onCleared.Subscribe(RemoveAllTokens);
    }

    void RemoveAllTokens()
    {
        // Works on a copy, because a stopped flight calls its landed action, which removes it from
        // flights.
        foreach (var flight in flights.Values.ToArray()) flight.StopAllTasks();
        foreach (var token in tokens.Values) token.Object.Destroy();
        tokens.Clear();
        GameManager.instance.gameLogic.playfield.onCleared.Unsubscribe(RemoveAllTokens);
    }

    void Reveal(KTRCard card, KTRDealObjectiveStatFindTravelTokens stat)
    {
        if (!tokens.TryGetValue(card, out var token)) return;

        // Raised before progressCurVal is read, so the flight gets the count without this token: 0
        // for the first one found.
        stat.tokensOnTheirWay++;
        allLanded = Math.Max(allLanded, Clock.RealTime + TokenFlight.DurationOf(stat.IsLastFound));
        flights[card] = TokenFlight.Start(token, UIManager.instance.inGameHeader.PlaceOfProgress, stat.IsLastFound, stat.progressCurVal, () =>
        {
            flights.Remove(card);
            // Set before the header is updated, since the progress shown is the tokens found less
            // those on their way.
            stat.tokensOnTheirWay = flights.Count;
            UIManager.instance.inGameHeader.UpdateObjectiveProgressDisplay(task!);
            // The cards celebrate without them.
            if (flights.Count == 0 && stat.IsAchieved()) RemoveAllTokens();
        });
    }

    /// <summary>The card was turned back, and has its token again.</summary>
    void Hide(KTRCard card)
    {
        // The flight has to end first, because its end takes the coin off the card; the next line
        // puts it back.
        if (flights.TryGetValue(card, out var flight)) flight.StopAllTasks();
        if (tokens.TryGetValue(card, out var token)) token.IsThere = true;
    }
}
