/*
 * Checks which command lines are accepted and how an option with many values is printed.
 */
namespace Engine.Tests.Hosting;

public sealed class ArgumentsTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(true, "--data", "/tmp/x", "--own", "--size", "800x1280", "--log", "info", "program://link")]
    [InlineData(true, "--own", "program://link")]
    [InlineData(true, "--data", "{\"link\": \"program://link\"}")]
    [InlineData(false, "--dta", "/tmp/x")]
    [InlineData(false, "--data")]
    [InlineData(false, "--own", "x")]
    [InlineData(true, "--table", "9")]
    [InlineData(false, "--table", "99")]
    [InlineData(false, "--size", "800")]
    [InlineData(false, "--log", "much")]
    public void Only_what_is_known_and_makes_sense_is_taken(bool isTaken, params string[] given)
    {
        // The program's own options join the built-in ones. A name alone, as --own, takes no
        // value, so the x behind it is refused, while a link may follow. The 9 in --table 9 is an
        // example that shows a value is needed, and the function judges the one given.
        var thrown = Record.Exception(() => new Arguments(given).Check([.. Arguments.Options, new("--own", "an option of the program"), new("--table 9", "another", static value => value == "9")]));
        Assert.Equal(isTaken, thrown is null);
    }

    [Fact]
    public void Many_values_are_listed_in_lines_that_fit_a_terminal()
    {
        var names = string.Join(", ", Enumerable.Range(1000, 40));
        var lines = $"{new StartOption("--show 1000", "opens something", Names: () => $"Rooms: {names}")}".Split('\n');

        Assert.All(lines, static line => Assert.InRange(line.Length, 1, 80));
        // Joining the lines and dropping surplus spaces undoes the wrapping, so a lost or split
        // number would show.
        Assert.Equal($"--show 1000 opens something: Rooms: {names}", string.Join(' ', string.Join(' ', lines).Split(' ', StringSplitOptions.RemoveEmptyEntries)));
    }
}
