/*
 * Enters a lost game in the statistics and adds the state of the table to the report of a game's
 * end, where gameWonResult decides which entry is written.
 */
using System.Globalization;

namespace Gildrun.Game;

public sealed partial class GameLogic
{
    protected override void OnGameLost()
    {
        base.OnGameLost();
        stats.UpdateGameLostStatistics(logicState);
    }

    void AddTableParameters(Dictionary<string, string> parameters)
    {
        parameters["Recycle_Used"] = logicState.recyclesUsed.ToString(CultureInfo.InvariantCulture);
        // Counts tableaus that still hold something, so three of them give "3".
        if (gameWonResult is not null) parameters["Debug_Win"] = wasDebugWin ? "true" : "false";
        else parameters["Cards_Left_On_Tableau"] = playfield.tableaus.Count(static tableau => !tableau.IsEmpty).ToString(CultureInfo.InvariantCulture);
    }
}
