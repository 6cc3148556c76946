#!/usr/bin/env dotnet
#:property PublishAot=false
#:project ../src/Gildrun/Gildrun.csproj
// The server of the daily deals, outside the game, which can also fail: dotnet run tests/deal-server.cs -- [hang | nonsense | grow 10]
// A game asks it when "servers.json" in its data folder says {"deals": "http://localhost:8013/"}.
// With {"community": "http://localhost:8013/"} it also adds up the wins of an event, and "grow 10" adds ten more every second.
using System.Collections.Specialized;
using System.Diagnostics;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Web;
using Gildrun.Daily;

var server = new DealServer(Path.GetTempPath());
var growth = args is ["grow", var number] ? int.Parse(number) : 0;
var clock = Stopwatch.StartNew();
var totals = new Dictionary<string, int>();
using var listener = new HttpListener { Prefixes = { "http://localhost:8013/" } };
listener.Start();
while (true)
{
    var call = listener.GetContext();
    Console.WriteLine(call.Request.Url);
    if (args is ["hang"]) continue;

    var address = call.Request.Url!;
    var answer = args is ["nonsense"] ? "<deal><id>Monday</id>"
        : address.AbsolutePath == "/community" ? AddWins(HttpUtility.ParseQueryString(address.Query)) : server.Answer(address);
    call.Response.StatusCode = answer is null ? 404 : 200;
    call.Response.Close(Encoding.UTF8.GetBytes(answer ?? ""), willBlock: false);
}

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
