using Gildrun.Tests.Core.Storage;

// A test that kills a saving game starts this assembly as a process of its own; the test runner never comes here.
EndlessSaver.Run(folder: args[0]);
