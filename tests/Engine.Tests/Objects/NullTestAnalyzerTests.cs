/*
 * Compiles a one-line class around an expression and checks whether NullTestAnalyzer reports
 * ENG001 for it. Tests for null on a Component must be reported in whatever form they are written,
 * while Exists, OrNull, a pattern that asks for a property and tests on a string must not.
 */
using Checks;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Engine.Tests.Objects;

public sealed class NullTestAnalyzerTests
{
    [Theory]
    [InlineData("kept == null", true)]
    [InlineData("null != kept", true)]
    [InlineData("kept is not null", true)]
    [InlineData("kept is { }", true)]
    [InlineData("kept?.Enabled ?? false", true)]
    [InlineData("(kept ?? other) == other", true)]
    [InlineData("(kept ??= other) == other", true)]
    [InlineData("kept.Exists()", false)]
    [InlineData("kept.OrNull()?.Enabled ?? false", false)]
    [InlineData("kept is { Enabled: true }", false)]
    [InlineData("text == null", false)]
    public async Task Null_tests_on_kept_objects_are_reported(string test, bool isReported)
    {
        // With two dollar signs only double braces are filled in, so those of the class can stand
        // as they are.
        var source = CSharpSyntaxTree.ParseText($$"""
            using Engine.Objects;
            class Sample { Component kept, other; string text; bool Test() => {{test}}; }
            """);
        // The runtime's own list of assembly files, which lets the sample compile against all that
        // this test process can load, the engine included.
        var references = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator);
        var program = CSharpCompilation.Create("Sample", [source], [.. references.Select(file => MetadataReference.CreateFromFile(file))],
            new(OutputKind.DynamicallyLinkedLibrary));
        // A sample that does not compile might give no report for that reason alone, and the cases
        // that expect none would pass without having tested anything.
        Assert.DoesNotContain(program.GetDiagnostics(), found => found.Severity == DiagnosticSeverity.Error);

        var reports = await program.WithAnalyzers([new NullTestAnalyzer()]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(isReported, reports.Any(report => report.Id == "ENG001"));
    }
}
