using Gildrun.CardGame;
using Gildrun.Game;
using Solver;

// Says for each layout how many of the first random deals can be won: dotnet run -c Release --project tests/Solver [layout]
// Or finds the deals of the days, which takes minutes: dotnet run -c Release --project tests/Solver days assets/Resources/Data/days.txt
// Or the tasks of the weekly events that aren't there yet, a second for each: dotnet run -c Release --project tests/Solver tasks assets/Resources/Data/Tasks
// Or the levels of the expedition, which takes minutes: dotnet run -c Release --project tests/Solver levels assets/Resources/Data/Expedition
// Or what becomes of the coins of players there, which takes minutes: dotnet run -c Release --project tests/Solver expedition
// Or how often players reach each goal, which takes minutes: dotnet run -c Release --project tests/Solver goals
const int Deals = 500;

if (args is ["goals" or "expedition"])
{
    Folders.Data = Directory.CreateTempSubdirectory("gildrun-trial").FullName;
    if (args[0] == "goals") GoalTrial.Report();
    else ExpeditionTrial.Report();
    return;
}

var reader = new KTRLayoutsReader();
reader.LoadLayouts(KTRLayoutsReader.DEFAULT_LAYOUT_XML_FILENAME);
if (args is ["days", var file])
{
    File.WriteAllLines(file, DayDeals.Find(reader.GetLayout((int)GildrunPlayfield.Layouts.Gildrun)!));
    return;
}

if (args is ["levels", var expedition])
{
    new ExpeditionLevels(reader).Write(expedition);
    return;
}

if (args is ["tasks", var folder])
{
    new TaskDeals(reader.GetLayout((int)GildrunPlayfield.Layouts.Gildrun)!).Write(folder);
    return;
}

Console.WriteLine($"{"layout",-24}{"places",8}{"won",8}{"unsure",8}");
foreach (var id in Enum.GetValues<GildrunPlayfield.Layouts>())
{
    if (args is [var wanted] && wanted != ((int)id).ToString()) continue;
    if (reader.GetLayout((int)id) is not { } layout) continue;

    var outcomes = Enumerable.Range(0, Deals).AsParallel().Select(seed => new DealSolver(layout, seed).Solve()).ToArray();
    Console.WriteLine($"{id,-24}{layout.cards.Count,8}{Share(Outcome.Won),8:P0}{Share(Outcome.Unsure),8:P0}");

    double Share(Outcome outcome) => outcomes.Count(found => found == outcome) / (double)Deals;
}
