#!/usr/bin/env dotnet
#:property PublishAot=false
// Writes a link that gives a player back what they have lost: dotnet run tests/sign-link.cs -- prgrst 42
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

// Each feature checks the hash with a constant of its own; a new one is a line here.
var constants = new Dictionary<string, string>
{
    ["prgrst"] = "6f0b92d5e1a74c38", // level: 42
    ["sert"] = "7e2ad05c94b", // open levels of the expedition: 20
    ["bert"] = "c5f1e90b7ad38", // coins: 5000
    ["kert"] = "b71e04c9a5d", // days in a row, until yesterday: 6
    ["pzlr"] = "9d41ce07b6a35f", // finished puzzle pictures: 20
    ["lrst"] = "3e8c51f7a09d26", // packs of winning animations: 2
    ["dccr"] = "4b8e07d19c3fa265e0d7", // crowns of daily challenges, from the first day to the last: 2026-12-01,2026-12-22
    ["urwd"] = "k3w8f0zq5mt7h1c", // looks that are rewards: "gilt"
    ["brst"] = "w8Kd3xNq6Rb1Zt", // badges of the weekly event, those of the last weeks: 3
    ["mrst"] = "q7Tz0vLw4KmXe9R", // numbers of several events: "a:1|b:2"
};
if (args is not [var key, var wanted] || !constants.TryGetValue(key, out var constant))
{
    Console.Error.WriteLine($"Say what to give back, and how much: {string.Join(", ", constants.Keys)}");
    return 1;
}
var value = key switch
{
    // Both days in one number: a year takes 16 bits, a month and a day 8 each.
    "dccr" => wanted.Split(',').Select(DateOnly.Parse)
        .Aggregate(0L, static (packed, day) => packed << 32 | (long)day.Year << 16 | (long)day.Month << 8 | (long)day.Day).ToString(),
    "urwd" => Pack(wanted),
    _ => wanted,
};
var hash = Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(value + constant)));
Console.WriteLine($"gildrun://parameters?{key}={Uri.EscapeDataString(value)}&{key}h={hash}");
return 0;

static string Pack(string text)
{
    using var packed = new MemoryStream();
    using (var zip = new GZipStream(packed, CompressionLevel.SmallestSize)) zip.Write(Encoding.UTF8.GetBytes(text));
    return Convert.ToBase64String(packed.ToArray());
}
