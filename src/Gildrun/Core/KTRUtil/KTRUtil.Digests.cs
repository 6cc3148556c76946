using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Gildrun.Core;

/// <summary>What many features need and no type owns: digests, packed texts and calendar sums.</summary>
public static partial class KTRUtil
{
    /// <summary>Characters beyond ASCII count as "?"; the servers do the same.</summary>
    public static string CalcMD5(string? text) => Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(text ?? "")));

    /// <summary>Whether a link comes from somebody who knows the salt. If not, the complaint is logged, with the text and the hash.</summary>
    public static bool IsSigned(string text, string hash, string salt, string complaint)
    {
        if (hash == CalcMD5(text + salt)) return true;

        KTRLogger.LogErrorFormat(complaint, text, hash);
        return false;
    }

    /// <summary>Empty when the file can't be read.</summary>
    public static string CalcMD5FromFile(string? path)
    {
        try
        {
            if (!File.Exists(path)) return "";

            using var file = File.OpenRead(path);
            return Convert.ToHexStringLower(MD5.HashData(file));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    /// <summary>Signs the parameters of a request, with their names or by their values alone.</summary>
    public static string CalcServerSignatureFromDictionary(
        IReadOnlyDictionary<string, object?> parameters, bool includeEncodedValues = true, string? salt = "")
    {
        var signed = new StringBuilder();
        var first = true;
        // The servers sort by letters, not by codes: "pf" comes before "Stat".
        foreach (var key in parameters.Keys.Order(StringComparer.InvariantCulture))
        {
            if (parameters[key] is { } value)
            {
                if (includeEncodedValues) signed.Append(first ? "" : "&").Append(key).Append('=');
                signed.Append(EscapeLongDataString(Convert.ToString(value, CultureInfo.InvariantCulture)!));
            }
            else if (includeEncodedValues)
            {
                KTRLogger.LogErrorFormat("The following dictionary value for the Server Signature is null and cannot be encoded: {0}", key);
            }
            first = false;
        }
        return CalcMD5(signed.Append(salt).ToString());
    }

    /// <summary>Fits into a URL: all but letters, digits, "-", ".", "_" and "~" is escaped.</summary>
    public static string EscapeLongDataString(string text) => Uri.EscapeDataString(text);

    /// <summary>The value of a parameter as it stands in the URL, or null.</summary>
    public static string? GetUrlParamByName(string paramName, string url)
    {
        // Anyone can write a link: without backtracking even the oddest one is read at once.
        const RegexOptions options = RegexOptions.IgnoreCase | RegexOptions.CultureInvariant | RegexOptions.NonBacktracking;
        var found = Regex.Match(url, $@"[?&]{paramName}=([^&#]*)(?:&|\/?$)", options);
        return found.Success ? found.Groups[1].Value : null;
    }
}
