/*
 * Runs FolderOrderAnalyzer over two tiny sources whose paths put them into the folders of a case,
 * and looks for ENG002.
 */
using Checks;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Engine.Tests;

public sealed class FolderOrderAnalyzerTests
{
    /// <summary>
    /// The last value says whether a report is due. A folder that the order does not know counts as
    /// above the others here: it may name Ui, but Ui may not name it.
    /// </summary>
    [Theory]
    [InlineData("Engine/Maths", "Engine/Drawing", true)]
    [InlineData("Engine/Drawing", "Engine/Maths", false)]
    [InlineData("Gildrun/Core/Storage", "Gildrun/Core/GameManager", true)]
    [InlineData("Gildrun/Core/GameManager", "Gildrun/Core/Storage", false)]
    [InlineData("Gildrun/Game/Deals", "Gildrun/Game/Playfield", false)]
    [InlineData("Gildrun/Ui", "Gildrun/Unheard", true)]
    [InlineData("Gildrun/Unheard", "Gildrun/Ui", false)]
    public async Task A_folder_names_only_what_lies_below_it(string user, string used, bool isReported)
    {
        // No libraries are referenced, so this would not compile. That does not matter: Used is
        // still found as a type, and only the analyzer's own reports are asked for.
        var program = CSharpCompilation.Create("Sample",
        [
            CSharpSyntaxTree.ParseText("class User { Used thing; }", path: $"/home/src/{user}/User.cs"),
            CSharpSyntaxTree.ParseText("class Used;", path: $"/home/src/{used}/Used.cs"),
        ]);
        var reports = await program.WithAnalyzers([new FolderOrderAnalyzer()]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(isReported, reports.Any(report => report.Id == "ENG002"));
    }
}
