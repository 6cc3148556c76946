/*
 * Checks the three ways of writing the time left, in short, in full and as server events show it,
 * and that a huge number of hours still yields a date.
 */
using System.Text;
using Gildrun.Events;

namespace Gildrun.Tests.Events;

public sealed class EventTimeTests
{
    /// <summary>
    /// Fractions of a second are dropped. The server text counts hours up to a full day and then
    /// rounds up to days: one second over 24 hours is already "2 days".
    /// </summary>
    [Theory]
    [InlineData(-1, "Ended", "Ended", "00:00:00")]
    [InlineData(59.9, "59s", "Time left: 0d 0h 0m 59s", "00:00:59")]
    [InlineData(3599, "59m 59s", "Time left: 0d 0h 59m 59s", "00:59:59")]
    [InlineData(3600, "1h 0m", "Time left: 0d 1h 0m 0s", "01:00:00")]
    [InlineData(86400, "1d 0h", "Time left: 1d 0h 0m 0s", "24:00:00")]
    [InlineData(86401, "1d 0h", "Time left: 1d 0h 0m 1s", "2 days")]
    [InlineData(172801, "2d 0h", "Time left: 2d 0h 0m 1s", "3 days")]
    public void Times_are_told_as_far_as_they_matter(double seconds, string shortly, string exactly, string onServers)
    {
        using var stage = new GameStage(320, 200);
        var left = TimeSpan.FromSeconds(seconds);
        var text = new StringBuilder();
        EventTimes.SetTimeLeftText("", text, seconds);
        Assert.Equal((shortly, exactly, onServers), (EventTimes.Describe(left), EventTimes.DescribeExactly(left), text.ToString()));
    }

    /// <summary>
    /// So many hours reach far beyond year 9999, the last a DateTime can hold. The result must also
    /// lie more than a week after the earliest date.
    /// </summary>
    [Fact]
    public void However_many_hours_servers_name_there_is_a_date() => Assert.True(new EventClock().GetTimeIn(int.MaxValue) > DateTime.MinValue.AddDays(7));
}
