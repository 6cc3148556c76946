using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;

namespace Gildrun.Puzzles;

/// <summary>
/// The pictures that the player puts together, one after another. The first win of a day brings a piece, and a finished picture
/// can be the background.
/// </summary>
public sealed partial class KTRPuzzleManager : KTRSingletonManagerBehaviour<KTRPuzzleManager>
{
    /// <summary>In the order in which the player gets them; the one in progress follows those that are finished.</summary>
    public IReadOnlyList<KTRPuzzleDescriptor> puzzleDescriptors { get; set; } = GildrunPuzzles.All;

    /// <summary>Whether the day on which the game was installed brings a piece, too.</summary>
    public bool canObtainPuzzleDayOne { get; set; } = true;

    /// <summary>The first picture is nearly finished, so that the player soon sees what pieces are for.</summary>
    public int firstPuzzleStartNumPiecesLeft { get; set; } = 4;

    /// <summary>Null when all pictures are finished.</summary>
    public KTRPuzzleProgress? currPuzzleProgress { get; private set; }
    public int numPuzzlesCompleted { get; private set; }
    public int numPiecesEarned { get; private set; }

    DateTime? lastPieceAwardedDateTime;

    public int GetNumPuzzles() => puzzleDescriptors.Count;
    public bool HasIncompletePuzzles() => numPuzzlesCompleted < GetNumPuzzles();

    /// <summary>The background that the picture in progress shows, or -1.</summary>
    public int GetCustomizationIDForInProgressPuzzle() => currPuzzleProgress?.puzzleDescriptor.imageCustomizationId ?? -1;

    /// <summary>That of the picture after it, or -1.</summary>
    public int GetCustomizationIDForNextPuzzle() => puzzleDescriptors.ElementAtOrDefault(numPuzzlesCompleted + 1)?.imageCustomizationId ?? -1;

    public KTRPuzzleDescriptor GetPuzzleDescriptorFromResourceId(int background) =>
        puzzleDescriptors.FirstOrDefault(puzzle => puzzle.imageCustomizationId == background) ?? puzzleDescriptors[0];

    /// <summary>Whether the next win brings a piece. Any other day will do, also an earlier one by a clock that was set back.</summary>
    public bool CanAwardNewPieceNow() =>
        HasIncompletePuzzles()
        && (canObtainPuzzleDayOne || KTRGameManagerBase.instance.freshInstallDateTime.CalendarDay() != KTRDateTime.Today)
        && lastPieceAwardedDateTime?.CalendarDay() != KTRDateTime.Today;

    /// <summary>Whether the next win completes the picture.</summary>
    public bool IsLastPieceNext() =>
        CanAwardNewPieceNow() && currPuzzleProgress is { } picture && picture.GetNumPiecesCompleted() + 1 >= picture.puzzleShape.numPieces;

    /// <summary>For a won game.</summary>
    public KTRPuzzleUpdateResult AwardNewPieceIfPossible()
    {
        if (!CanAwardNewPieceNow() || currPuzzleProgress is not { } picture) return new();

        lastPieceAwardedDateTime = KTRDateTime.Today;
        // It is shown soon, and reading it takes a while.
        if (PuzzlePicture.BackgroundOf(picture.puzzleDescriptor) is { } background) Task.Run(background.ReadAhead);
        var piece = AwardNewPiece(picture);
        // The next one can't be won this evening.
        if (puzzlePieceNotificationsEnabled) KTRNotificationManager.instance.RefreshLocalNotifications();
        return new() { pieceAdded = true, pieceAddedIndex = piece, puzzleProgress = picture };
    }

    public override void DoFirstUpdate()
    {
        if (currPuzzleProgress is null) BeginNextPuzzle();
        else if (currPuzzleProgress.IsCompleted()) FinishPuzzle(currPuzzleProgress);
        OfferFinishedPictures();
        KTRNotificationManager.instance.RegisterNotificationProvider(this);
        OpenSettings();
    }

    /// <summary>Reports deals that bring a piece: those that are won, and others that may still be.</summary>
    public void AddPuzzleDealParameters(IDictionary<string, string> parameters, KTRPuzzleUpdateResult? won = null)
    {
        if (won?.pieceAdded ?? CanAwardNewPieceNow()) parameters[KTRAnalyticsKeys.PUZZLE_DEAL] = "Yes";
    }

    public void PopulatePlayerData(IDictionary<string, object> data)
    {
        data["puzzle_backgroundsunlocked"] = numPuzzlesCompleted;
        data["puzzle_piecesearned"] = numPiecesEarned;
    }

    int AwardNewPiece(KTRPuzzleProgress picture)
    {
        var piece = picture.AwardNewPiece();
        numPiecesEarned++;
        if (picture.IsCompleted()) FinishPuzzle(picture);
        return piece;
    }

    void FinishPuzzle(KTRPuzzleProgress picture)
    {
        PuzzlePicture.BackgroundOf(picture.puzzleDescriptor)?.IsActive = true;
        numPuzzlesCompleted++;
        BeginNextPuzzle();
        // Nothing is left to remind of.
        if (currPuzzleProgress is null && puzzlePieceNotificationsEnabled) KTRNotificationManager.instance.RefreshLocalNotifications();
    }

    void BeginNextPuzzle()
    {
        currPuzzleProgress = null;
        if (!HasIncompletePuzzles()) return;

        currPuzzleProgress = new();
        currPuzzleProgress.InitWithPuzzleDescriptor(puzzleDescriptors[numPuzzlesCompleted], setAllPiecesCompleted: false);
        if (numPuzzlesCompleted > 0) return;

        for (var left = currPuzzleProgress.puzzleShape.numPieces; left > firstPuzzleStartNumPiecesLeft; left--) currPuzzleProgress.AwardNewPiece();
    }

    // Which backgrounds the player has is not saved: all are offered until here.
    void OfferFinishedPictures()
    {
        foreach (var (i, puzzle) in puzzleDescriptors.Index())
        {
            if (PuzzlePicture.BackgroundOf(puzzle) is { } background) background.IsActive = i < numPuzzlesCompleted;
            else KTRLogger.LogErrorFormat("Could not find background for puzzle {0}'s customization id: {1}", puzzle.uniqueId, puzzle.imageCustomizationId);
        }
    }

    void OpenSettings()
    {
        var doors = UIManager.instance.doors;
        doors.puzzleGallery = static () => UIManager.instance.ShowPuzzleGallery(KTRAnalyticsKeys.PUZZLE_GALLERY_SETTINGS);
        doors.puzzleNotifications = new(() => puzzlePieceNotificationsEnabled, SetPuzzlePieceNotificationsEnabled);
    }
}
