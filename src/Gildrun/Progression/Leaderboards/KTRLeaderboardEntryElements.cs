/*
 * Fills one row and makes it visible again, since rows are reused and ShowEntries switches off
 * those that a shorter board leaves over.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>A row of a leaderboard.</summary>
public sealed class KTRLeaderboardEntryElements : Component
{
    public Label rankLabel = null!;
    public Label nameLabel = null!;
    public Label valueLabel = null!;

    public void Show(int rank, LeaderboardLine line)
    {
        Object.Active = true;
        Object.Mark(line.IsHighlighted);
        rankLabel.Text = KTRLocalization.Get(LocKey.KTR.LEADERBOARD_RANK, rank);
        (nameLabel.Text, valueLabel.Text) = (line.Name, line.Value);
    }
}
