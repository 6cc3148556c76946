/*
 * Turns the table of texts into C# source during compilation. Initialize finds the table and hands
 * its path and text to Write, which sorts the lines into a KTR and a Game set and reports bad ones
 * as errors. It then writes an enumeration for each set and two parallel arrays that pair the
 * digest of a full key with its number from ValueOf.
 */
using System.Security.Cryptography;
using System.Text;
using Gildrun.Services;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace LocKeys;

/// <summary>
/// Makes an enumeration value of every key in the English table, so that a text is added in one place and the use of a
/// missing one does not compile.
/// </summary>
[Generator]
public sealed class LocKeyGenerator : IIncrementalGenerator
{
    static readonly DiagnosticDescriptor badLine = new(
        "LOC001", "Bad line in the table of texts", "{0}", "Localization", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // A file that can't be read counts as empty, which leaves enumerations with nothing but
        // INVALID_KEY.
        var tables = context.AdditionalTextsProvider
            .Where(static file => file.Path.EndsWith("EN.tsv", StringComparison.Ordinal))
            .Select(static (file, cancel) => (file.Path, Text: file.GetText(cancel)?.ToString() ?? ""));
        context.RegisterSourceOutput(tables, static (output, table) => Write(output, table.Path, table.Text));
    }

    static void Write(SourceProductionContext output, string path, string table)
    {
        var sets = new Dictionary<string, SortedDictionary<string, string>> { ["KTR"] = new(new KeyOrder()), ["Game"] = new(new KeyOrder()) };
        var lines = table.Split('\n');
        for (var i = 1; i < lines.Length; i++)
        {
            var line = lines[i].TrimEnd('\r');
            if (line.Length == 0) continue;

            var columns = line.Split('\t');
            var name = columns[0].Split('.');
            // "KTR.Title", a tab and "Hello" put "Hello" under "Title" in the KTR set. A second
            // dot is refused, and further columns are ignored. A bad line is left out, but the
            // rest is still read, so one build reports all of them.
            if (columns.Length < 2 || name.Length != 2 || !sets.TryGetValue(name[0], out var keys)) Report(i, $"\"{line}\" does not begin with \"KTR.\" or \"Game.\", a key, and a tab");
            else if (columns[1].Trim().Length == 0) Report(i, $"{columns[0]} has no text");
            else if (keys.ContainsKey(name[1])) Report(i, $"{columns[0]} is there twice");
            else keys.Add(name[1], columns[1]);
        }

        // Sorted by digest, so that Digests ascends and the same index in Numbers belongs to the
        // same key. Add throws if two keys share a digest.
        var numbers = new SortedDictionary<ulong, int>();
        var code = new StringBuilder("namespace Gildrun.Services;\n\n/// <summary>The keys of all texts.</summary>\npublic static partial class LocKey\n{\n");
        foreach (var set in sets)
        {
            code.Append("    public enum ").Append(set.Key).Append("\n    {\n        INVALID_KEY = 0,\n");
            foreach (var key in set.Value)
            {
                // The ampersand goes first, or the one in the replacement of the other sign would
                // be escaped again.
                code.Append("        /// <summary>").Append(key.Value.Replace("&", "&amp;").Replace("<", "&lt;")).Append("</summary>\n");
                var number = ValueOf(set.Key, key.Key);
                numbers.Add(KeyDigest.Of($"{set.Key}.{key.Key}".AsSpan()), number);
                code.Append("        ").Append(key.Key).Append(" = ").Append(number).Append(",\n");
            }
            code.Append("    }\n\n");
        }
        code.Append("    static ReadOnlySpan<ulong> Digests => [").Append(string.Join(", ", numbers.Keys)).Append("];\n");
        code.Append("    static ReadOnlySpan<int> Numbers => [").Append(string.Join(", ", numbers.Values)).Append("];\n");
        // The name is fixed and can be added once, so a project may have one matching table.
        output.AddSource("LocKey.g.cs", SourceText.From(code.Append("}\n").ToString(), Encoding.UTF8));

        void Report(int line, string problem)
        {
            // Both the index from Split and LinePosition count from 0, so no correction is needed.
            var place = new LinePosition(line, 0);
            output.ReportDiagnostic(Diagnostic.Create(badLine, Location.Create(path, default, new(place, place)), problem));
        }
    }

    /// <summary>Stored data refers to texts by this number, so it follows from the name alone.</summary>
    static int ValueOf(string set, string name)
    {
        using var md5 = MD5.Create();
        // The first four bytes of the hash, which may give a negative number. The prefix keeps a
        // name that occurs in both sets apart: KTR.Title hashes "Title", Game.Title "GameTitle".
        return BitConverter.ToInt32(md5.ComputeHash(Encoding.UTF8.GetBytes(set == "Game" ? "Game" + name : name)), 0);
    }

    /// <summary>An underscore goes before every letter.</summary>
    sealed class KeyOrder : IComparer<string>
    {
        /// <summary>
        /// By plain character codes an underscore comes after the capitals. As a space it puts A_B
        /// before AB.
        /// </summary>
        public int Compare(string a, string b) => string.CompareOrdinal(a.Replace('_', ' '), b.Replace('_', ' '));
    }
}
