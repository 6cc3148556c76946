#!/usr/bin/env dotnet
#:property PublishAot=false
#:project ../src/Gildrun/Gildrun.csproj
// The server of the daily deals, outside the game, which can also fail: dotnet run tests/deal-server.cs -- [hang | nonsense | forget | grow 10]
// A game asks it when "servers.json" in its data folder says {"deals": "http://localhost:8013/"}.
// With {"community": "http://localhost:8013/"} it also adds up the wins of an event, and "grow 10" adds ten more every second. The event
// begins when "parameters.json" there names it, month before day:
// {"CommunityEvent_DynamicKeys": ["try"],
//  "CommunityEvent_try_Config": {"startDate": "12/20/2026", "endDate": "12/31/2026", "tierRequirements": [100, 300, 600], "helperThresholds": [5, 10], "helperTiers": [1000, 500000, 10000]},
//  "CommunityEvent_try_Variants": {"1": {"ID": "harbour", "name": "COMMUNITY_EVENTS_VARIANT_HARBOUR",
//   "rewards": [[{"resourceID": 15, "resourceType": 0}], [{"resourceID": 1, "resourceType": 2}], [{"resourceID": 7, "resourceType": 1}]]}}}
// Games that were started with "--show accounts" sign in here and share their progress. With "forget", all have to log in again every half a minute.
// With {"matches": "http://localhost:8013/"}, "--show match" gets its opponents here, and reports the matches that were won.
using System.Collections.Specialized;
using System.Diagnostics;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Web;
using Gildrun.Daily;
using Gildrun.Trial;

var deals = new DealServer(Path.GetTempPath());
var accounts = new AccountServer();
var matches = new MatchServer();
var growth = args is ["grow", var number] ? int.Parse(number) : 0;
var clock = Stopwatch.StartNew();
var totals = new Dictionary<string, int>();
if (args is ["forget"]) _ = new Timer(_ => accounts.ForgetSessions(), null, TimeSpan.FromSeconds(30), TimeSpan.FromSeconds(30));
using var listener = new HttpListener { Prefixes = { "http://localhost:8013/" } };
listener.Start();
while (true)
{
    var call = listener.GetContext();
    Console.WriteLine(call.Request.Url);
    if (args is ["hang"]) continue;

    var (status, text) = args is ["nonsense"] ? (200, "<deal><id>Monday</id>") : Answer(call.Request.Url!, new StreamReader(call.Request.InputStream).ReadToEnd());
    call.Response.StatusCode = status;
    call.Response.Close(Encoding.UTF8.GetBytes(text), willBlock: false);
}

// Another service is one more line here.
(int Status, string Text) Answer(Uri address, string body) => address.AbsolutePath switch
{
    "/community" => (200, AddWins(HttpUtility.ParseQueryString(address.Query))),
    var path when accounts.Answer(path, body) is { } answer => answer,
    _ when matches.Answer(address) is { } match => (200, match),
    _ => deals.Answer(address) is { } deal ? (200, deal) : (404, ""),
};

string AddWins(NameValueCollection asked)
{
    var signed = string.Concat(asked.AllKeys.Where(static name => name != "signature").Order(StringComparer.Ordinal).Select(name => asked[name]));
    if (Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(signed))) != asked["signature"])
        return """{"success": false, "payload": "The signature is wrong"}""";

    var id = asked["e"]!;
    totals[id] = totals.GetValueOrDefault(id) + int.Parse(asked["sv[0]"]!);
    var total = totals[id] + growth * (int)clock.Elapsed.TotalSeconds;
    return """{"success": true, "payload": {"event_obj": {"stats": [{"id": 1, "stat_id": 1, "value": """ + total + "}]}}}";
}
