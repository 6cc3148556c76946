/*
 * Numbers the toolbar buttons without gaps from 0, as they index arrays of length Count.
 */
namespace Gildrun.Screens;

/// <summary>The buttons of the toolbar.</summary>
public enum KTRToolbarButtons
{
    Settings = 0, MoreGames = 1, Help = 2, Goals = 3, Winning = 4, DailyChallenge = 5,
    Play = 6, Hint = 7, Undo = 8, AutoComplete = 9, WildCard = 10,
    Count = 11,
}
