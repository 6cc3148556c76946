using Gildrun.Game;
using Gildrun.Services;

var arguments = new Arguments(args);
using var host = new DesktopHost("Gildrun", arguments.WindowSize.Width, arguments.WindowSize.Height);
var loop = new Loop(host, arguments);
Assets.Provide();
Scenes.Register(LoadingScene.Name, LoadingScene.Build);
Scenes.Register(MainScene.Name, MainScene.Build);
Scenes.Load(LoadingScene.Name);
loop.Run();
