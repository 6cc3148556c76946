/*
 * Starts the game and gives the process its exit code. It checks the command line, picks the data
 * folder and tries to own it, opens the window and builds the loop; a fault on this way ends in
 * Refuse, which shows a message and returns 1. Then it registers the scenes, loads the one that
 * fits and leaves control to the loop until that returns. The data folder must be set before it is
 * owned or used for the start profile.
 */
using System.Runtime;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Services;
using Gildrun.Trial;
using Gildrun.Ui.Kit;

const string Incomplete = "Gildrun needs the files beside it. Unpack the whole folder, then start Gildrun there.";

// Where an entry has functions, the first tells whether a value will do and the second lists those
// that will.
StartOption[] options =
[
    .. Arguments.Options,
    new("--layout 9", "begins with a deal on another table",
        static value => TrialDeal.FindLayout(value) is not null, static () => TrialDeal.LayoutNumbers),
    new("--deal 12", "begins with this deal", static value => int.TryParse(value, out _)),
    new("--last-pair", "leaves one move to the win of each deal"),
    new("--day 2026-12-24", "begins with the deal of this day", static value => TrialDeal.FindDay(value) is not null),
    new("--watch", "shows how that deal, or the saved one, is won, where that is known"),
    new("--win PathZ", "plays an animation, with --last-pair after the win",
        static value => TrialWin.Find(value) is not null, static () => string.Join(", ", TrialWin.Names)),
    new("--language JA", "speaks another language this time",
        static value => Languages.Codes.Contains(value.ToUpperInvariant()), static () => string.Join(", ", Languages.Codes)),
    new("--adverts trial", "shows cards of our own where other games have adverts, those of sponsors with --country US", static value => value == "trial"),
    new("--earlier-app", "goes on with the game, the options and the best results of the earlier app, whose Options.dat and State.dat lie in a data folder without saved games"),
    new("--country DE", "takes the player for one from there"),
    new("--reminder JSON", "begins as by a click on a reminder that carries this"),
    new("--agree", "agrees to what the first view says, and knows the rules, so that scripts begin at the table"),
    new("--events FILE", "writes down what the game reports, a line of JSON for each event"),
    new("--gallery", "shows every control of the interface"),
    new("--wins N", "for trials of maps: how many levels are won", static value => int.TryParse(value, out _)),
    new("--show garden", "opens a window or plays an event for trial", static value => TrialScreens.Find(value) is not null, static () => TrialScreens.Names),
];

if (!Directory.Exists(Resources.Root)) return Refuse(Incomplete);

DesktopHost host;
Loop loop;
try
{
    var arguments = new Arguments(args);
    arguments.Check(options);
    // Answered before the data folder is chosen and owned, so asking for help opens no window and
    // takes no folder from a running game.
    if (arguments["help"] is not null)
    {
        foreach (var option in options) Console.WriteLine(option);
        return 0;
    }
    TrialDeal.Check(arguments);
    Folders.Data = TrialWorld.FolderFor(arguments);
    // The owner of the folder listens for links from later starts. A later start that carries a
    // link hands it over and ends with 0; without a link, or when nobody takes it, it goes on to
    // its own window.
    if (Folders.TryOwnData()) LaterLinks.Listen();
    else if (arguments.Link is { } link && LaterLinks.TryHandOver(link)) return 0;

    // Beside the window, which soon asks for its last size.
    _ = Task.Run(static () => Preferences.AreWithinReach);
    // What the last start had to compile is compiled beside this one.
    ProfileOptimization.SetProfileRoot(Folders.Data);
    // Needs the root set just before: the name is looked up there, and without a root no profile
    // is kept.
    ProfileOptimization.StartProfile(KeptFiles.StartProfile);
    host = new("Gildrun", static () => new(Resources.LoadBytes("Images/Interface/appicon.svg")), arguments.WindowSize);
    if (!IsInWantedShape(host)) host.Turn();
    loop = new(host, arguments);
}
catch (Exception exception)
{
    // A missing native library can come wrapped in the exception of a type initializer, so the
    // innermost one is asked.
    if (exception.GetBaseException() is DllNotFoundException) return Refuse(Incomplete);

    // For other faults than those of the command and the screen, the sentence says too little to find them.
    if (exception is not (ArgumentException or FormatException or InvalidOperationException or IOException)) Log.Exception(exception, "The start failed");
    return Refuse($"Gildrun can't start: {exception.Message}");
}

using (host)
{
    Assets.Provide();
    Scenes.Register(LoadingScene.Name, LoadingScene.Build);
    Scenes.Register(SecondStartScene.Name, SecondStartScene.Build);
    Scenes.Register(MainScene.Name, MainScene.Build);
    Scenes.Register(Gallery.SceneName, Gallery.Build);
    // A folder that belongs to another start goes before --gallery. Load goes by name, so the
    // scenes are registered first.
    Scenes.Load(Folders.IsDataOfAnother ? SecondStartScene.Name : App.Arguments["gallery"] is null ? LoadingScene.Name : Gallery.SceneName);
    loop.Run();
}
// Lets a script see that this start did not get the data folder.
return Folders.IsDataOfAnother ? 1 : 0;

static int Refuse(string reason)
{
    SystemMessage.Show("Gildrun", reason);
    return 1;
}

// The player can keep the game upright or wide. Asked here, since the window would turn before all eyes when all is loaded.
static bool IsInWantedShape(IHost host)
{
    var settings = new GildrunUserSettings();
    settings.LoadSupportedOrientation();
    // Looks for the opposite of the window's shape: 1280 by 720 fits unless the setting is
    // Portrait, 720 by 1280 unless it is Landscape. A square counts as wide.
    return settings.supportedOrientation != (host.Width < host.Height ? KTRScreenOrientation.Landscape : KTRScreenOrientation.Portrait);
}
