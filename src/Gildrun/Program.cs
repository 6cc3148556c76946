using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui.Kit;

var arguments = new Arguments(args);
using var host = new DesktopHost("Gildrun", arguments.WindowSize.Width, arguments.WindowSize.Height);
var loop = new Loop(host, arguments);
Assets.Provide();
Scenes.Register(LoadingScene.Name, LoadingScene.Build);
Scenes.Register(MainScene.Name, MainScene.Build);
Scenes.Register(Gallery.SceneName, Gallery.Build);
Scenes.Load(arguments["gallery"] is null ? LoadingScene.Name : Gallery.SceneName);
loop.Run();
