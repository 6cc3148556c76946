using System.Runtime.CompilerServices;

// The engine runs one program per process, so its tests take turns.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Engine.Tests;

static class Setup
{
    [ModuleInitializer]
    internal static void ChooseFont() => Fonts.Default = Resources.Load<Font>("Fonts/Lato-Regular")!;
}
