/*
 * Reports null tests whose tested expression is a field or property of an engine type. Initialize
 * registers a callback for each syntax form that can test for null, and each callback picks out
 * the tested expression and hands it to Check. Check asks the semantic model for the symbol and
 * its type, and reports only if both fit.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Checks;

/// <summary>
/// Finds null tests on kept engine objects. A destroyed one is not null, so only Exists() and OrNull() tell the truth.
/// What a search returned a moment ago may be tested either way. The engine itself, which frees them, is not checked.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class NullTestAnalyzer : DiagnosticAnalyzer
{
    const string EngineObject = "Engine.Objects.EngineObject";

    static readonly DiagnosticDescriptor rule = new(
        "ENG001", "Null test on an engine object", "\"{0}\" may be destroyed without being null: ask Exists() or OrNull()",
        "Life", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(rule);

    public override void Initialize(AnalysisContext context)
    {
        // Callbacks may run at the same time for different nodes, so the class keeps no state that
        // changes.
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        // The expression is what stands before "?.". In "a.B?.C" that is "a.B", so the property B
        // is looked at and C is not.
        context.RegisterSyntaxNodeAction(
            static node => Check(node, ((ConditionalAccessExpressionSyntax)node.Node).Expression), SyntaxKind.ConditionalAccessExpression);
        context.RegisterSyntaxNodeAction(static node => Check(node, ((BinaryExpressionSyntax)node.Node).Left), SyntaxKind.CoalesceExpression);
        context.RegisterSyntaxNodeAction(static node => Check(node, ((AssignmentExpressionSyntax)node.Node).Left), SyntaxKind.CoalesceAssignmentExpression);
        context.RegisterSyntaxNodeAction(CheckComparison, SyntaxKind.EqualsExpression, SyntaxKind.NotEqualsExpression);
        context.RegisterSyntaxNodeAction(CheckPattern, SyntaxKind.IsPatternExpression);
    }

    static void CheckComparison(SyntaxNodeAnalysisContext context)
    {
        var comparison = (BinaryExpressionSyntax)context.Node;
        // Null may stand on either side, so "x == null" checks x and "null != x" checks x as well.
        if (comparison.Right.IsKind(SyntaxKind.NullLiteralExpression)) Check(context, comparison.Left);
        if (comparison.Left.IsKind(SyntaxKind.NullLiteralExpression)) Check(context, comparison.Right);
    }

    static void CheckPattern(SyntaxNodeAnalysisContext context)
    {
        var test = (IsPatternExpressionSyntax)context.Node;
        // "x is not null" wraps the null pattern in a unary one; taking that off lets both forms
        // go through the same test below.
        var pattern = test.Pattern is UnaryPatternSyntax not ? not.Pattern : test.Pattern;
        if (pattern is ConstantPatternSyntax constant && constant.Expression.IsKind(SyntaxKind.NullLiteralExpression) || IsAnything(pattern))
            Check(context, test.Expression);
    }

    // "{ }" fits all but null.
    static bool IsAnything(PatternSyntax pattern) =>
        pattern is RecursivePatternSyntax { Type: null, PositionalPatternClause: null, PropertyPatternClause.Subpatterns.Count: 0 };

    static void Check(SyntaxNodeAnalysisContext context, ExpressionSyntax tested)
    {
        // Locals, parameters and the results of calls have other kinds of symbols and pass without
        // a report.
        if (context.SemanticModel.GetSymbolInfo(tested, context.CancellationToken).Symbol is not (IFieldSymbol or IPropertySymbol)) return;
        if (!IsEngineObject(context.SemanticModel.GetTypeInfo(tested, context.CancellationToken).Type)) return;

        context.ReportDiagnostic(Diagnostic.Create(rule, tested.GetLocation(), tested));
    }

    static bool IsEngineObject(ITypeSymbol? type)
    {
        // Walks up the base types, so a field of a derived type counts too. An interface has no
        // base type, so the walk ends after one step.
        for (; type is not null; type = type.BaseType)
            if (type.ToDisplayString() == EngineObject) return true;
        return false;
    }
}
