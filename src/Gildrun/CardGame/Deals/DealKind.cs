namespace Gildrun.CardGame;

/// <summary>What all deals of one kind have in common.</summary>
/// <param name="Description">{0} is the number of the deal, {1} its day.</param>
/// <param name="IsLevel">Played on a map, which has bars and results of its own.</param>
/// <param name="HasServerData">A server knows its solution, and how others have played it.</param>
/// <param name="HasSeed">Its seed is kept, so that the same cards can be dealt again.</param>
/// <param name="IsShared">All players get the same cards, and the same rules with them.</param>
/// <param name="IsCounted">Belongs to the player's statistics.</param>
/// <param name="BringsPieces">A win may bring a piece of the player's picture.</param>
/// <param name="ReportName">What reports call it, where that is not the name of its type.</param>
public sealed record DealKind(
    string Description, bool IsLevel, bool HasServerData, bool HasSeed, bool IsShared, bool IsCounted, bool BringsPieces, string? ReportName = null)
{
    public static readonly DealKind Expedition = new("Random", true, false, true, true, false, true, "Expedition");

    static readonly DealKind random = new("Random", false, false, true, false, true, true);

    static readonly Dictionary<KTRDealBase.Type, DealKind> kinds = new()
    {
#pragma warning disable format
        //                                                                     level  server seed   shared counted pieces
        [KTRDealBase.Type.Random] = random,
        [KTRDealBase.Type.Winning] = new("Winning #{0}",                       false, true,  false, true,  true,  true),
        [KTRDealBase.Type.Daily] = new("Daily #{0} {1:dd/MM/yyyy}",            false, true,  false, true,  true,  false),
        [KTRDealBase.Type.Tutorial] = new("Random",                            false, false, false, false, true,  true),
        [KTRDealBase.Type.Multi] = new("Multiplayer",                          false, false, false, true,  false, true),
        [KTRDealBase.Type.Numbered] = new("Numbered #{0}",                     false, true,  true,  false, true,  true),
        [KTRDealBase.Type.SpecialEvent] = new("Random",                        false, false, true,  false, true,  true),
        [KTRDealBase.Type.WeeklyEvent] = new("Weekly Event",                   true,  false, true,  true,  true,  true, "ObjectiveEvent"),
        [KTRDealBase.Type.HolidayEvent] = new("Holiday Event",                 true,  false, true,  true,  false, false),
        [KTRDealBase.Type.TravelEvent] = new("Travel Event",                   true,  false, true,  true,  true,  false),
        [KTRDealBase.Type.TravelSouvenirEvent] = new("Travel Souvenir Event",  true,  false, true,  true,  true,  false),
        [KTRDealBase.Type.OnlineGame] = new("Online Game",                     false, false, false, false, true,  true),
        [KTRDealBase.Type.TimedTourneyGame] = new("Today Tournament",          false, false, false, false, true,  true),
#pragma warning restore format
    };

    /// <summary>Of a type that only a damaged save names, too.</summary>
    public static DealKind Of(KTRDealBase.Type type) => kinds.GetValueOrDefault(type, random);
}
