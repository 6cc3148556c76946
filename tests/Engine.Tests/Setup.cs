using System.Runtime.CompilerServices;

// The engine runs one program per process, so its tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Engine.Tests;

static class Setup
{
    [ModuleInitializer]
    internal static void ChooseFont() => Fonts.Default = Resources.Load<Font>("Fonts/Lato-Regular")!;
}
