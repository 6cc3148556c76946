using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui.Kit;

DesktopHost host;
Loop loop;
try
{
    var arguments = new Arguments(args);
    host = new("Gildrun", arguments.WindowSize.Width, arguments.WindowSize.Height);
    loop = new(host, arguments);
}
catch (Exception exception) when (exception is ArgumentException or FormatException or InvalidOperationException or IOException)
{
    // Without a window, only who typed the command can be told.
    Console.Error.WriteLine($"Gildrun can't start: {exception.Message}");
    return 1;
}

using (host)
{
    Assets.Provide();
    Scenes.Register(LoadingScene.Name, LoadingScene.Build);
    Scenes.Register(MainScene.Name, MainScene.Build);
    Scenes.Register(Gallery.SceneName, Gallery.Build);
    Scenes.Load(App.Arguments["gallery"] is null ? LoadingScene.Name : Gallery.SceneName);
    loop.Run();
}
return 0;
