using Gildrun.Events;

namespace Gildrun.Screens;

// What a win brings for an event with a board.
public sealed partial class UIManager
{
    EarningsUI? earnings;

    public bool AreEarningsShown => earnings.Exists();

    public void ShowEarnings(EarningsUI shown)
    {
        earnings = shown;
        ShowView(earnings, playDefaultSound: false);
    }

    public void DismissEarnings()
    {
        if (earnings.Exists()) DismissView(earnings, playDefaultSound: false);
    }
}
