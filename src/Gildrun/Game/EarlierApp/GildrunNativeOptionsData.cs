namespace Gildrun.Game;

/// <summary>The player's options in the earlier app, and their best games there.</summary>
sealed record GildrunNativeOptionsData
{
    public GildrunNativeOptionsData(NativeFileReader file)
    {
        bestTime = file.ReadNumber();
        bestCount = file.ReadNumber();
        bestScore = file.ReadNumber();
        isSoundOn = file.ReadFlag();
        isEasyModeOn = file.ReadFlag();
        isRelaxedModeOn = file.ReadFlag();
        isRightHandedModeOn = file.ReadFlag();
        // Came with a later version.
        winCount = file.ReadByte();
    }

    /// <summary>In seconds.</summary>
    public int bestTime { get; }

    /// <summary>Of moves.</summary>
    public int bestCount { get; }
    public int bestScore { get; }
    public bool isSoundOn { get; }

    /// <summary>Three passes through the stock in place of one.</summary>
    public bool isEasyModeOn { get; }

    /// <summary>The stock and the waste piles need not be cleared.</summary>
    public bool isRelaxedModeOn { get; }
    public bool isRightHandedModeOn { get; }
    public int winCount { get; }
}
