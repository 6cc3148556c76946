/*
 * Pins down the helpers for text, numbers, dates and streams, mostly at their edges. Input that
 * can't be read, doesn't fit or ends early gives a default or the unchanged text instead of an
 * exception. Failing callbacks and formats are reported in the log, which LogLines collects for
 * the tests to compare.
 */
using System.Text;
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class TextTests
{
    [Fact]
    public void A_failing_callback_is_reported_and_its_caller_goes_on()
    {
        using var log = new LogLines();
        ((Action?)null).InvokeNullCheck();
        Action<int> fails = _ => throw new InvalidOperationException("broken");
        fails.InvokeNullCheck(1);

        // One failure writes two lines, first the cause and then the place. The null action must
        // have written none, or these indices would be off.
        Assert.Contains("InnerException of: System.Reflection.TargetInvocationException:\nSystem.InvalidOperationException : broken", log[0]);
        Assert.StartsWith("[QVException] InvokeNullCheck : Exception thrown by the delegate of the invocation.:", log[1]);
    }

    /// <summary>
    /// "7.5" is not cut to 7, and 99999999999 is too large for an int, so both give the default of
    /// 3.
    /// </summary>
    [Theory]
    [InlineData(" -7 ", -7)]
    [InlineData("7.5", 3)]
    [InlineData("99999999999", 3)]
    [InlineData(null, 3)]
    public void Whole_numbers(string? text, int expected) => Assert.Equal(expected, text.ToInt32(3));

    /// <summary>
    /// "1,5" is read neither as 1.5 nor as 15 but gives the default.
    /// </summary>
    [Theory]
    [InlineData("1.5e-3", 0.0015f)]
    [InlineData("1,5", 3f)]
    [InlineData("", 3f)]
    public void Real_numbers(string? text, float expected) => Assert.Equal(expected, text.ToFloat(3));

    [Theory]
    [InlineData(1994, "MCMXCIV")]
    [InlineData(-4, "-IV")]
    [InlineData(0, "")]
    [InlineData(3888, "MMMDCCCLXXXVIII")]
    public void Roman_numerals(int number, string numeral) => Assert.Equal(numeral, number.ToRomanNumeral());

    [Fact]
    public void Texts_are_cut_searched_and_cleaned()
    {
        // The ending counts towards the limit: three letters and three dots make 6.
        Assert.Equal("abc...", "abcdefghij".Truncate(6, "..."));
        Assert.Equal("abcdef", "abcdef".Truncate(6, "..."));
        // The search goes on behind each match, so the overlapping one at 1 is left out.
        Assert.Equal([0, 2], "aaaa".AllIndicesOf("aa"));
        Assert.Equal("cba", "abc".Reverse());
        // The blanks on both sides of the symbols stay, which leaves two in a row.
        Assert.Equal("Ann  é 中 1", "Ann \u2665\U0001F600\U0001F1E9 é 中 1".RemoveEmojis());
        Assert.True("b".MatchesAny("a", "b"));
        Assert.False("b".MatchesAny(null));

        var builder = new StringBuilder().AppendLine("x<SIZE", "=4>").Append("a", null, "ab");
        Assert.Equal("x<SIZE=4>\naab", builder.ToString());
        // The line break counts as one character, which puts "ab" at 11.
        Assert.Equal((1, -1, 11), (builder.IndexOf("<size=", 0, true), builder.IndexOf("<size=", 0, false), builder.IndexOf("ab", 0, false)));
    }

    [Fact]
    public void A_format_that_does_not_fit_is_shown_as_it_is()
    {
        using var log = new LogLines();
        Assert.Equal("", "".SafeFormat(1));
        Assert.Equal("1 of 2", "{0} of {1}".SafeFormat(1, 2));
        Assert.Empty(log);
        Assert.Equal("{0} of {1}", "{0} of {1}".SafeFormat(1));
        Assert.Contains(": {0} of {1} with args (1)", Assert.Single(log));
    }

    [Fact]
    public void Dates_count_whole_units_from_1970_and_days_by_the_calendar()
    {
        var before = new DateTime(1969, 12, 31, 23, 59, 59, 500, DateTimeKind.Utc);
        // Half a second before 1970 is cut towards zero when counted in whole seconds.
        Assert.Equal((-500, 0), (before.MillisecondsSinceEpoch(), before.SecondsSinceEpoch()));
        Assert.Equal("3/9/26", new DateTime(2026, 3, 9).ToShortDateStringNoLeadingZero());

        var span = new KTRTimeSpan(new(2026, 1, 1, 23, 30, 0), new(2026, 1, 2, 0, 10, 0));
        // Only 40 minutes pass, but midnight lies between them, so the dates are a full day apart.
        Assert.Equal((TimeSpan.FromMinutes(40), TimeSpan.FromDays(1)), (span.spanBetweenTimes, span.spanBetweenDates));
    }

    [Fact]
    public void A_stream_that_ends_early_gives_defaults_and_stays()
    {
        var reader = new BinaryReader(new MemoryStream([1, 2, 3, 4, 5, 6]));
        Assert.Equal(0x04030201, reader.ReadInt32Safe(9));
        // Only 5 and 6 are left, too few for an int. This read must not use them up, as the next
        // one still returns both and fills the rest with 7.
        Assert.Equal(9, reader.ReadInt32Safe(9));
        Assert.Equal([5u, 6u, 7u, 7u], reader.ReadBytesSafe(4, 7));
    }
}
