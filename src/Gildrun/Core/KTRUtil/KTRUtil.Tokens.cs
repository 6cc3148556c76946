using System.Buffers.Text;
using System.Text;
using System.Text.Json;
using Gildrun.Platform;

namespace Gildrun.Core;

public static partial class KTRUtil
{
    public static string Base64UrlEncode(string input) => Base64Url.EncodeToString(Encoding.UTF8.GetBytes(input));

    /// <summary>A web token that nobody signed, for trials without an account.</summary>
    public static string GenerateRandomJwt(string email)
    {
        var header = new Dictionary<string, object?> { ["alg"] = "HS256", ["typ"] = "JWT" };
        var payload = new Dictionary<string, object?>
        {
            ["sub"] = email,
            ["name"] = email,
            ["iat"] = KTRDateTime.UtcNow.SecondsSinceEpoch(),
            ["random"] = Dice.Next(0, 10000),
        };
        return $"{Base64UrlEncode(Json.Write(header))}.{Base64UrlEncode(Json.Write(payload))}.{Base64UrlEncode("signature")}";
    }

    /// <summary>The claims of a web token; null when they are no JSON object, empty when the token is broken.</summary>
    public static Dictionary<string, object?>? GetJsonWebTokenPayloadDictionary(string token)
    {
        try
        {
            var payload = token.Split('.', StringSplitOptions.RemoveEmptyEntries)[1];
            // Some senders leave the letters of plain Base64 in it.
            var bytes = Base64Url.DecodeFromChars(payload.Replace('+', '-').Replace('/', '_'));
            return Json.Read(Encoding.UTF8.GetString(bytes)) as Dictionary<string, object?>;
        }
        catch (Exception exception) when (exception is FormatException or IndexOutOfRangeException or JsonException)
        {
            // A token opens an account, so it never goes into a log.
            KTRLogger.LogErrorFormat("Unable to parse JSON web token payload dictionary: {0}", $"{token.Length} characters");
            KTRLogger.LogException(exception);
            return [];
        }
    }
}
