using Gildrun.Tests.Core.Storage;

// Tests that need a saving game which ends start this assembly as a process of its own; the test runner never comes here.
SavingGame.Run(folder: args[0], saves: int.Parse(args[1]));
