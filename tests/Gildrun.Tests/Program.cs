using Gildrun.Tests.Core.Storage;
using Xunit.Runner.InProc.SystemConsole;

// Tests that need a saving game which ends start this assembly once more.
if (args is not [SavingGame.Command, var folder, var saves]) return await ConsoleRunner.Run(args);

SavingGame.Run(folder, int.Parse(saves));
return 0;
