/*
 * Checks on which days a progression event announces itself, by walking the clock through seven
 * days. The constructor writes the event's dates to the parameter file, and each day a new event
 * object loads the save, takes the parameters and is asked whether it is due.
 */
using Gildrun.Core;
using Gildrun.Progression;

namespace Gildrun.Tests.Progression;

public sealed class ProgressionEventTests : IDisposable
{
    readonly string parameters = Path.Combine(Folders.Data, "parameters.json");
    readonly GameStage stage;

    public ProgressionEventTests()
    {
        var today = new OffscreenHost().Start.Date;
        // Must be written before the stage is made, since the stage starts the game that uses it.
        File.WriteAllText(parameters, $$"""
            {"PE_EventID": "midsummer", "PE_PriorDays": 2, "PE_StartDate": "{{Write(today.AddDays(3))}}", "PE_EndDate": "{{Write(today.AddDays(5))}}"}
            """);
        stage = new(320, 200);

        static string Write(DateTime day) => $"{day.Month}/{day.Day}/{day.Year}";
    }

    // Nothing yet, two days of warning, two days of it, the last day, and over.
    [Fact]
    public void Each_phase_of_an_event_is_announced_once()
    {
        var saved = new KTRDictionaryStorage();
        Assert.Equal([false, true, false, true, false, true, false], Enumerable.Range(0, 7).Select(_ =>
        {
            // A new object each day, so what was already announced is known only through the save.
            var experience = new KTRProgressionEvent();
            experience.LoadMyData(saved);
            experience.TakeParameters();
            var isDue = experience.AttemptToShow();
            experience.SaveMyData(saved);
            stage.Host.Advance(24 * 60 * 60);
            return isDue;
        }));
    }

    public void Dispose()
    {
        stage.Dispose();
        // Removed so that the dates do not reach other tests.
        File.Delete(parameters);
    }
}
