#!/usr/bin/env dotnet
#:property PublishAot=false
#:project ../src/Gildrun/Gildrun.csproj
// The server of the daily deals, outside the game, which can also fail: dotnet run tests/deal-server.cs -- [hang | nonsense]
// A game asks it when "servers.json" in its data folder says {"deals": "http://localhost:8013/"}.
using System.Net;
using System.Text;
using Gildrun.Daily;

var server = new DealServer(Path.GetTempPath());
using var listener = new HttpListener { Prefixes = { "http://localhost:8013/" } };
listener.Start();
while (true)
{
    var call = listener.GetContext();
    Console.WriteLine(call.Request.Url);
    if (args is ["hang"]) continue;

    var answer = args is ["nonsense"] ? "<deal><id>Monday</id>" : server.Answer(call.Request.Url!);
    call.Response.StatusCode = answer is null ? 404 : 200;
    call.Response.Close(Encoding.UTF8.GetBytes(answer ?? ""), willBlock: false);
}
