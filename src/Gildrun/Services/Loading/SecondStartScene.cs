using Engine.Input;

namespace Gildrun.Services;

/// <summary>What the player sees who starts the game while it is open: one sentence, and then the program ends.</summary>
static class SecondStartScene
{
    public const string Name = "Second start";
    const float SecondsToRead = 6;

    public static void Build(SceneObject root)
    {
        var (_, sentence) = LoadingScene.AddCover(root);
        sentence.Text = KTRLocalization.Get(LocKey.Game.ALREADY_OPEN);
        Console.Error.WriteLine(sentence.Text);
        sentence.Run(End());
    }

    static IEnumerator<Wait> End()
    {
        var start = Clock.RealTime;
        yield return Wait.Until(() => Clock.RealTime - start > SecondsToRead || Pointer.Button.WasPressed || Keys.Escape.WasPressed);
        App.Quit();
    }
}
