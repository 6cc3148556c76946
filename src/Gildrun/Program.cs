var arguments = new Arguments(args);
using var host = new DesktopHost("Gildrun", arguments.WindowSize.Width, arguments.WindowSize.Height);
new Loop(host, arguments).Run();
