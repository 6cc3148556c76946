using Bench;

// dotnet run -c Release --project bench -- windows      (needs a screen)
// dotnet run -c Release --project bench -- --filter *   (everything else)
if (args is [Windows.BareArgument]) BareWindow.ShowOneFrame();
else if (args is ["windows"]) Windows.Measure();
else
{
    // The tool builds each measurement anew, and doesn't fetch what compiling the game ahead takes.
    Environment.SetEnvironmentVariable("PublishReadyToRun", "false");
    BenchmarkDotNet.Running.BenchmarkSwitcher.FromAssembly(typeof(PlayBenchmark).Assembly).Run(args);
}
