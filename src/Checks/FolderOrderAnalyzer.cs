using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Checks;

/// <summary>Keeps the order of the folders: code names only what lies in its own line of the list or in one before it.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FolderOrderAnalyzer : DiagnosticAnalyzer
{
    // A new folder goes into the lowest line that knows all it needs. One that is not listed lies above all others.
    static readonly string[][] order =
    [
        ["Engine/Maths"], ["Engine/Input"], ["Engine/Program"], ["Engine/Objects"], ["Engine/Drawing"], ["Engine/Sounds"],
        ["Engine/Writing"], ["Engine/Interface"], ["Engine/Assets"], ["Engine/Motion"], ["Engine/Files"], ["Engine/Web"], ["Engine/Hosting"],

        ["Gildrun/Platform"],
        ["Gildrun/Core", "Gildrun/Online/Requests"],
        ["Gildrun/Online/DataRights"],
        ["Gildrun/Engagement"],
        ["Gildrun/Ads"],
        ["Gildrun/Services"],
        ["Gildrun/Ui"],
        ["Gildrun/Online/Consent"],
        ["Gildrun/CardGame"],
        // What starts and drives the game.
        [
            "Gildrun/Core/GameManager", "Gildrun/Core/AbTests", "Gildrun/Core/RemoteConfig", "Gildrun/Ads/Display", "Gildrun/Services/Loading",
            "Gildrun/CardGame/Logic", "Gildrun/CardGame/Touch",
        ],
        // They know no event: whose levels they show, says what they need.
        ["Gildrun/Maps"],
        // The features deal games, and the game calls them back.
        [
            "Gildrun/Game", "Gildrun/Screens", "Gildrun/Progression", "Gildrun/Daily", "Gildrun/Celebrations", "Gildrun/Customization",
            "Gildrun/Events", "Gildrun/Expedition", "Gildrun/MiniGames", "Gildrun/Puzzles",
            "Gildrun/Engagement/Notifications", "Gildrun/Engagement/Promotions", "Gildrun/Engagement/Support",
            "Gildrun/Online", "Gildrun/Ads/Campaigns", "Gildrun/Trial",
        ],
    ];

    static readonly DiagnosticDescriptor rule = new(
        "ENG002", "Name from a higher folder", "{0} can't name \"{1}\", which lies above it", "Order", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSemanticModelAction(CheckFile);
    }

    static void CheckFile(SemanticModelAnalysisContext context)
    {
        var (level, folder) = PlaceOf(context.SemanticModel.SyntaxTree);
        if (level == order.Length) return;

        foreach (var name in context.SemanticModel.SyntaxTree.GetRoot(context.CancellationToken).DescendantNodes().OfType<SimpleNameSyntax>())
        {
            var named = context.SemanticModel.GetSymbolInfo(name, context.CancellationToken).Symbol;
            if (OutermostType(named) is { DeclaringSyntaxReferences: { Length: > 0 } parts } type && parts.Min(part => PlaceOf(part.SyntaxTree).Level) > level)
                context.ReportDiagnostic(Diagnostic.Create(rule, name.GetLocation(), folder, type.Name));
        }
    }

    static INamedTypeSymbol? OutermostType(ISymbol? symbol)
    {
        var type = symbol as INamedTypeSymbol ?? symbol?.ContainingType;
        while (type?.ContainingType is { } outer) type = outer;
        return type;
    }

    /// <summary>The line of the longest listed path that leads to a file.</summary>
    static (int Level, string Folder) PlaceOf(SyntaxTree file)
    {
        var path = file.FilePath.Replace('\\', '/');
        var place = (Level: order.Length, Folder: "");
        for (var level = 0; level < order.Length; level++)
            foreach (var folder in order[level])
                if (folder.Length > place.Folder.Length && path.Contains($"/src/{folder}/")) place = (level, folder);
        return place;
    }
}
