using System.Runtime.CompilerServices;

namespace Engine.Tests;

static class Setup
{
    [ModuleInitializer]
    internal static void ChooseFont() => Fonts.Default = Resources.Load<Font>("Fonts/Lato-Regular")!;
}
