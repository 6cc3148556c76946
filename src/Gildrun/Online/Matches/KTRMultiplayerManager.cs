/*
 * Fetches recorded matches in steps: the public request stores its callback, makes sure of a
 * nickname and a player ID, checks the network, and then leaves it to the derived class to send
 * the parameters through the protected overload. The answer is checked, kept in multiplayerMatches
 * and handed to the callback. One callback, one set of matches and one loading screen ID are held
 * at a time, so a new request replaces what an earlier one left. The kept set is written on save,
 * and passes the same check when it is loaded as unfinishedMPMatch.
 */
using System.Globalization;
using System.Net;
using System.Text.Json;
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Online;

/// <summary>
/// Gets games of other players from a server, to be played against, and tells it of those that the player has won. Where nobody creates
/// one, there are no matches.
/// </summary>
public abstract class KTRMultiplayerManager : KTRSingletonManagerBehaviour<KTRMultiplayerManager>
{
    const string GAME_IN_PROGRESS_LAST_SESSION_KEY = "MPGameInProgressLastSession";
    const string MP_SUBMIT_VALUE_KEY = "submit_mp";
    const string NamePopup = "MultiPlayerUserName";
    const float RequestLoadingDelay = 0.25f;

    public KTRPlatformStrings baseURL = new();
    public KTRPlatformStrings multiplayerRequestURL = new();
    public KTRPlatformStrings multiplayerReportURL = new();

    /// <summary>
    /// Null from the start of a request until a usable answer comes, so null at completion means
    /// failure. SaveMyData writes whatever is here.
    /// </summary>
    KTRMultiplayerGhostMatches? multiplayerMatches;
    Action<KTRMultiplayerGhostMatches?>? onRequestCompleted;
    /// <summary>
    /// Shared by the player ID lookup and the match request, which follow each other; the first
    /// must be stopped before the second starts, or its ID is lost.
    /// </summary>
    uint loadingScreenRequestID;
    bool shouldSubmitMPMatches = true;

    /// <summary>Whether an advert may come before the next match.</summary>
    public bool shouldShowNextInterstitialAd { get; private set; }

    /// <summary>What was being played when the game was closed.</summary>
    protected KTRMultiplayerGhostMatches? unfinishedMPMatch { get; private set; }

    static GameLogic Logic => GameManager.instance.gameLogic;
    static UIManager Hud => UIManager.instance;

    public abstract KTRMultiplayerGhostMatchReplayer CreateReplayer();

    /// <summary>Asks the server with what it needs to choose a match.</summary>
    protected abstract void DoRequestMultiplayerMatch();

    public override void DoFirstUpdate()
    {
        // Reports are sent until the ad parameters arrive, and afterwards too unless these turn
        // them off.
        KTRAdManager.instance.RegisterOnAdParamsReadyCB(() => shouldSubmitMPMatches = KTRAdManager.instance.GetAdParamBool(MP_SUBMIT_VALUE_KEY, true));
        shouldShowNextInterstitialAd = AreMultiplayerPrerequisitesMet();
    }

    /// <summary>The answer is null when no match could be had; a player who wants no name gets none.</summary>
    public void RequestMultiplayerMatch(Action<KTRMultiplayerGhostMatches?> callback)
    {
        onRequestCompleted = callback;
        multiplayerMatches = null;
        if (AreMultiplayerPrerequisitesMet()) OnMultiplayerPrerequisitesMet();
        else HandleMultiplayerPrerequisites();
    }

    /// <summary>Only matches that a server knows, of players whom it knows.</summary>
    public void ReportMultiplayerResults(KTRMultiplayerGhostMatch match)
    {
        // The replayer copies the ID from the match that was played, so a report for one with a
        // negative ID, say -1, stops here, while 0 is still sent.
        if (!shouldSubmitMPMatches || match.matchId < 0 || !AreMultiplayerPrerequisitesMet()) return;

        KTRNetworkingManager.ExecuteAsyncRESTRequest(
            WebMethod.Get, baseURL.platformValue, multiplayerReportURL.platformValue, onResponse: null, GetParamsDictForMatchToSubmit(match));
    }

    public void ClearCachedMatches() => multiplayerMatches = null;
    public void HandleMultiplayerMatchDealt() => shouldShowNextInterstitialAd = true;

    public static bool ShowAllAnimations() => !KTRUserSettings.Current.isReducedAnimationsEnabled;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        // After ClearCachedMatches, or while a request is under way, nothing is written.
        if (multiplayerMatches is not null) writer.SetString(GAME_IN_PROGRESS_LAST_SESSION_KEY, RecordText.Write(multiplayerMatches));
    }

    public override void LoadMyData(KTRIStorageReader reader) => unfinishedMPMatch = Read(reader.GetString(GAME_IN_PROGRESS_LAST_SESSION_KEY, "") ?? "");

    /// <summary>
    /// The entries travel in the address although the verb is POST. A malformed address also ends
    /// in the handler, with a status other than OK, so the loading screen is closed then, too.
    /// </summary>
    protected void RequestMultiplayerMatch(IReadOnlyDictionary<string, object?> parameters) => KTRNetworkingManager.ExecuteAsyncRESTRequest(
        WebMethod.Post, baseURL.platformValue, multiplayerRequestURL.platformValue, OnMultiplayerMatchRequestCompleted, parameters);

    protected static Dictionary<string, object?> GetParamsDictForMatchToSubmit(KTRMultiplayerGhostMatch match) => new()
    {
        ["mi"] = match.matchId,
        ["d"] = match.deckString,
        ["u"] = GameManager.instance.nicknameManager.nickname,
        ["m"] = KTRMiniMoveData.ConvertListToJson(match.opponentMiniMoves),
        ["pt"] = match.playTime.ToString(CultureInfo.InvariantCulture),
        ["go"] = match.gameOptions,
        ["f"] = "n",
        ["s"] = match.source,
        ["pi"] = KTRPlayerIDManager.instance.GetPlayerID(),
        ["v"] = 0,
    };

    static bool AreMultiplayerPrerequisitesMet() => GameManager.instance.nicknameManager.HasValidNickname() && KTRPlayerIDManager.instance.HasValidPlayerID();

    void HandleMultiplayerPrerequisites()
    {
        // Stays false until a match is dealt, when HandleMultiplayerMatchDealt sets it again.
        shouldShowNextInterstitialAd = false;
        // With a valid name only the player ID is missing, so the prompt is skipped.
        if (GameManager.instance.nicknameManager.HasValidNickname())
        {
            OnMultiplayerNicknameSet();
            return;
        }
        Hud.ShowNicknameUpdate(OnMultiplayerNicknameSet, LocKey.KTR.NAME_PROMPT_MULTIPLAYER_DESCRIPTION, onCancelled: static () => ReportClick(LocKey.KTR.CANCEL));
        KTRAnalyticsManager.instance.FirePopupShownEvent(NamePopup);
    }

    void OnMultiplayerNicknameSet()
    {
        ReportClick(LocKey.KTR.OK);
        if (KTRPlayerIDManager.instance.HasValidPlayerID())
        {
            OnMultiplayerPrerequisitesMet();
            return;
        }
        loadingScreenRequestID = Hud.StartLoading(cancelable: false);
        KTRPlayerIDManager.instance.GetPlayerIDForUsername(GameManager.instance.nicknameManager.nickname, isSet =>
        {
            // Must come first: OnMultiplayerPrerequisitesMet starts another loading screen and
            // overwrites the ID.
            Hud.StopLoading(loadingScreenRequestID);
            if (isSet) OnMultiplayerPrerequisitesMet();
            else Hud.ShowNetworkNotAvailableMessageBox();
        });
    }

    void OnMultiplayerPrerequisitesMet()
    {
        // Without a network the stored callback isn't run; the game logic is told that multiplayer
        // has ended instead.
        if (!KTRUtil.IsInternetAvailable())
        {
            Hud.ShowNetworkNotAvailableMessageBox(static () => Hud.ShowPlayMenu());
            Logic.OnMultiplayerEnded();
            return;
        }
        loadingScreenRequestID = Hud.StartLoading(showDelay: RequestLoadingDelay, cancelable: false);
        DoRequestMultiplayerMatch();
    }

    void OnMultiplayerMatchRequestCompleted(KTRRESTResponse response)
    {
        Hud.StopLoading(loadingScreenRequestID);
        // A whole set with 0 matches remaining counts as no match, just like a failed status or an
        // unreadable text.
        if (response.statusCode == HttpStatusCode.OK && Read(response.content) is { numMatchesRemaining: > 0 } received) multiplayerMatches = received;
        if (multiplayerMatches is null) KTRLogger.LogErrorFormat("Error when parsing multiplayer match: {0}", response.content);
        // The field is emptied before the call because the callback may start a new request;
        // emptying it afterwards would wipe that request's callback.
        var completed = onRequestCompleted;
        onRequestCompleted = null;
        completed?.Invoke(multiplayerMatches);
    }

    /// <summary>Null when it isn't whole. Servers also answer with a word that begins with "ERROR".</summary>
    static KTRMultiplayerGhostMatches? Read(string text)
    {
        if (text == "" || text.StartsWith("ERROR", StringComparison.Ordinal)) return null;

        try
        {
            // One bad match spoils the set: of three matches with one lacking its deckString, none
            // is used. An index below 0 or an empty list is refused, too.
            return RecordText.Read<KTRMultiplayerGhostMatches>(text) is { matchIndex: >= 0, matches: { Count: > 0 } matches } read && matches.TrueForAll(IsWhole) ? read : null;
        }
        catch (JsonException exception)
        {
            KTRLogger.LogException(exception);
            return null;
        }
    }

    /// <summary>
    /// Guards against members that the text left out or set to null. An empty list of moves passes;
    /// a null move, or one without s, does not.
    /// </summary>
    static bool IsWhole(KTRMultiplayerGhostMatch? match) =>
        match is { deckString: not null, opponentDisplayName: not null, gameOptions: not null, opponentMiniMoves: not null }
        && match.opponentMiniMoves.TrueForAll(static move => move is { s: not null });

    static void ReportClick(LocKey.KTR answer) =>
        KTRAnalyticsManager.instance.FirePopupClickedEvent(NamePopup, KTRLocalization.GetEnglishString(answer));
}
