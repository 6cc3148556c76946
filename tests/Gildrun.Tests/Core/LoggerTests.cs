/*
 * Checks what KTRLogger writes to the log and tells its listeners, and what reaches the crash
 * report on disk. The logger's events and Folders.Data are static, so tests unsubscribe from the
 * events, and Dispose puts the folder back. The crash report tests write to a temporary folder of
 * their own. Starting the platform service takes time, so WaitFor polls for its effects.
 */
using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Tests.Core;

public sealed class LoggerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("gildrun").FullName;
    readonly string folderBefore = Folders.Data;
    readonly SceneObject root = new("Managers");

    public void Dispose()
    {
        // The old folder is set before the temporary one is deleted, so that nothing points to a
        // folder that is gone.
        Folders.Data = folderBefore;
        Directory.Delete(folder, recursive: true);
        root.DestroyNow();
    }

    /// <summary>
    /// Without arguments the format is taken literally, stray braces included. With too few it is
    /// logged unformatted, followed by the arguments in parentheses. The prefix goes to listeners
    /// and not into the log.
    /// </summary>
    [Theory]
    [InlineData("stray {0} and { braces", "stray {0} and { braces")]
    [InlineData("{0} of {1}", "1 of two", 1, "two")]
    [InlineData("{0} of {1}", "{0} of {1} (1)", 1)]
    public void An_error_is_logged_whatever_its_text(string format, string logged, params object[] args)
    {
        using var log = new LogLines();
        string? told = null;
        void Tell(string text) => told = text;
        KTRLogger.onErrorLogged += Tell;

        KTRLogger.LogErrorFormat(format, args);

        KTRLogger.onErrorLogged -= Tell;
        Assert.Equal([logged], log);
        Assert.Equal("[QVError] " + logged, told);
    }

    [Fact]
    public void An_exception_is_reported_with_its_place_and_ten_of_its_causes()
    {
        using var log = new LogLines();
        Exception? reported = null;
        void Tell(Exception exception) => reported = exception;
        KTRLogger.onExceptionLogged += Tell;
        var cause = new Exception("root");
        // This makes a chain of 13 exceptions with level 11 outermost.
        for (var i = 0; i < 12; i++) cause = new InvalidOperationException($"level {i}", cause);

        KTRLogger.LogException("Name", "Reason", cause, true);

        KTRLogger.onExceptionLogged -= Tell;
        // The outermost exception and ten of its twelve causes give 11 lines. The outermost is
        // written last, so it is found at the end of the log.
        Assert.Equal(11, log.Count);
        Assert.StartsWith("[QVException] Name : Reason:\nSystem.InvalidOperationException : level 11\n", log[^1]);
        Assert.Equal("System.InvalidOperationException : level 11 : Name : Reason", reported!.Message);
        Assert.Same(cause.InnerException, reported.InnerException);
    }

    [Fact]
    public void The_crash_report_holds_what_was_said_before_the_platform_service_was_ready()
    {
        var manager = root.Add<KTRThreadManager>();
        Folders.Data = folder;
        // What earlier tests have left to be sent could fill the report.
        KTRFirebaseCrashlyticsHandler.SendAnyPendingData();
        File.Delete(CrashReporter.FilePath);
        var taken = Path.Combine(folder, "taken");
        File.WriteAllText(taken, "");
        // The data folder now names a file, in which nothing can be created, so the first start of
        // the service must fail.
        Folders.Data = taken;
        using (var log = new LogLines())
        {
            KTRFirebaseHandler.Initialize();
            WaitFor(() => log.Count > 0);
            Assert.Equal(["Could not resolve all Firebase dependencies: NoDataFolder"], log);
        }
        // Both keys and the warning come while the service isn't ready, so they have to be held
        // back. Of two values for one key the later one counts.
        KTRFirebaseCrashlyticsHandler.SetCustomKey("Edition", "first");
        KTRFirebaseCrashlyticsHandler.SetCustomKey("Edition", "second");
        KTRLogger.LogWarning("before");
        Folders.Data = folder;

        var told = 0;
        KTRFirebaseHandler.AddOnFirebaseInitializedListener(KTRFirebaseCrashlyticsHandler.OnFirebaseInitialized);
        KTRFirebaseHandler.AddOnFirebaseInitializedListener(() => told++);
        KTRFirebaseHandler.Initialize();
        WaitFor(() =>
        {
            // Listeners are called from the thread manager's frames, so the wait has to run these
            // itself.
            manager.EachFrame();
            return told > 0;
        });
        KTRLogger.LogToCrashReporterCustomException("after");

        var report = File.ReadAllText(CrashReporter.FilePath);
        Assert.Equal(1, told);
        // What was held back must be handed over once, not again with the next entry.
        Assert.Single(report.AllIndicesOf("[Warning] before"));
        Assert.Matches("EXCEPTION .*Edition=second.*\nSystem.Exception: after\n$", report);
    }

    [Fact]
    public void The_crash_report_stays_small()
    {
        Folders.Data = folder;
        // Whoever deletes all data silences it.
        CrashReporter.StartCollecting();
        var line = new string('x', 100_000);
        for (var i = 0; i < 20; i++) CrashReporter.Log(line);

        // Others may still be writing beside it.
        Assert.InRange(new DirectoryInfo(folder).GetFiles("crashes.log*").Sum(f => f.Length), CrashReporter.MostBytes, 2 * (CrashReporter.MostBytes + 100_100));
    }

    /// <summary>
    /// Gives up after ten seconds and fails the test, so a start that hangs can't block the run.
    /// </summary>
    static void WaitFor(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(condition, TimeSpan.FromSeconds(10)));
}
