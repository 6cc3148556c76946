#!/usr/bin/env dotnet
#:property PublishAot=false
#:project ../../../src/Gildrun/Gildrun.csproj
// Photographs the winning animations for their collection, all of them or some, from the top folder:
// dotnet run assets/art/animations/make-pictures.cs -- Spider Flag
using Engine.Files;
using Engine.Hosting;
using Gildrun.CardGame;
using Gildrun.Celebrations;
using Gildrun.Game;
using Gildrun.Screens;
using SkiaSharp;

const string Folder = "assets/Resources/Images/Animations";
const int Width = 496, Height = 310, Quality = 88;

// Seconds after the cards set out. Some look best earlier or later than most.
const double UsualMoment = 2.6;
Dictionary<string, double> moments = new()
{
    ["Spider"] = 1.5, ["FirTree"] = 1.7, ["Snowflake"] = 1.7, ["LeapingFish"] = 2, ["BouncingBall"] = 2.4, ["SimpleCastle"] = 2, ["BounceTrails"] = 2,
    ["CastleCollapse"] = 2.9, ["RandomZoomOut"] = 3, ["RandomPoints"] = 3.2, ["SquareZoomIn"] = 3.4, ["PacMan"] = 2.3, ["Fireworks"] = 2,
    ["PathZ"] = 4, ["PathEight"] = 4, ["PathSquare"] = 4, ["Star"] = 4, ["Honeycomb"] = 4, ["RoundDance"] = 4,
    ["SnailShell"] = 2.2, ["WindingBrook"] = 2.2, ["LoopTheLoop"] = 2.2, ["CompassStar"] = 2.2,
    ["CardDancer"] = 2.6, ["DanceForTwo"] = 2.9, ["HouseOfCards"] = 3.8, ["Lighthouse"] = 3.4, ["BigWheel"] = 3.4, ["SpiralStairs"] = 3.6,
};

// Set before the first game starts, so that the games read and write a fresh folder and not what a
// player has saved.
Folders.Data = Directory.CreateTempSubdirectory("pictures").FullName;
Directory.CreateDirectory(Folder);
// Without arguments each animation passes. Otherwise a name has to match exactly, upper and lower
// case included, and one that matches nothing is passed over.
foreach (var kind in KTRWinningAnimationsList.Default.winningAnimationObjects.Where(kind => args.Length == 0 || args.Contains(kind.name)))
{
    File.WriteAllBytes(Path.Combine(Folder, kind.name + ".jpg"), Photograph(kind));
    Console.WriteLine(kind.name);
}

// Each call starts a game on a host of its own, lets the deal finish, plays the animation up to
// its moment and returns the last frame as JPEG bytes.
byte[] Photograph(KTRWinningAnimationObject kind)
{
    // Twice as large as the picture, so that small cards stay sharp.
    using var host = new OffscreenHost(Width * 2, Height * 2);
    var loop = new Loop(host, new(["--agree", "--layout", "7"]));
    MainScene.Start(RunFrame);
    var logic = GameManager.instance.gameLogic;
    while (logic.gameState == KTRGameLogic.State.Dealing) RunFrame();
    logic.logicState.gameInProgress = false;
    logic.PlayWinningAnimation(kind);
    // Counted on the clock of the host, not of the machine. Spider, at 1.5 seconds, takes about 90
    // frames; a kind without an entry takes 2.6 seconds, about 156.
    var moment = host.RealTime + moments.GetValueOrDefault(kind.name, UsualMoment);
    while (host.RealTime < moment) RunFrame();
    // The interface is hidden only now, and it takes one more frame until the picture is drawn
    // without it.
    UIManager.instance.uiRoot.Object.Active = false;
    RunFrame();

    using var photo = SKImage.FromEncodedData(host.TakePng());
    using var small = SKSurface.Create(new SKImageInfo(Width, Height));
    small.Canvas.DrawImage(photo, new SKRect(0, 0, Width, Height), new SKSamplingOptions(SKCubicResampler.Mitchell));
    using var picture = small.Snapshot();
    return picture.Encode(SKEncodedImageFormat.Jpeg, Quality).ToArray();

    // The step is fixed, so a slow machine takes longer but photographs the same moment.
    void RunFrame()
    {
        host.Advance(1 / 60.0);
        loop.RunFrame();
    }
}
