/*
 * Warns where a field that holds an engine object is tested for null in a way that bypasses the
 * type's own == operator. Initialize registers one action for each such form of syntax, and each
 * passes the tested operand to Check. Check asks the semantic model what the operand refers to and
 * reports it if IsEngineObject accepts the field's type.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Stage.Analyzer;

/// <summary>
/// Reports checks for null that overlook destroyed objects. Only == and != recognise these; ?., ??, "is null" and patterns don't.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjectAnalyzer : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "STAGE001",
        "This test does not see a destroyed object",
        "'{0}' may hold a destroyed object, which this form takes for a living one: compare with == null, or use OrNone()",
        "Correctness",
        DiagnosticSeverity.Warning,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        // Actions may run at the same time, so Check must keep no state between calls.
        context.EnableConcurrentExecution();
        context.RegisterSyntaxNodeAction(
            static c => Check(c, ((ConditionalAccessExpressionSyntax)c.Node).Expression),
            SyntaxKind.ConditionalAccessExpression);
        context.RegisterSyntaxNodeAction(
            static c => Check(c, ((BinaryExpressionSyntax)c.Node).Left),
            SyntaxKind.CoalesceExpression);
        context.RegisterSyntaxNodeAction(
            static c => Check(c, ((AssignmentExpressionSyntax)c.Node).Left),
            SyntaxKind.CoalesceAssignmentExpression);
        // This covers "is null" as well as "is not null" and type patterns, as all of them are the
        // same kind of syntax node.
        context.RegisterSyntaxNodeAction(
            static c => Check(c, ((IsPatternExpressionSyntax)c.Node).Expression),
            SyntaxKind.IsPatternExpression);
    }

    private static void Check(SyntaxNodeAnalysisContext context, ExpressionSyntax expression)
    {
        var symbol = context.SemanticModel.GetSymbolInfo(expression, context.CancellationToken).Symbol;
        // Only fields are reported. Locals, parameters, properties and results of methods pass
        // without a warning.
        if (symbol is not IFieldSymbol { Type: { } type } || !IsEngineObject(type))
            return;
        context.ReportDiagnostic(Diagnostic.Create(Rule, expression.GetLocation(), symbol.Name));
    }

    /// <summary>
    /// Climbs from the type itself through its base classes, so a field of any derived class counts
    /// too. The type is compared by name, which spares the analyzer a reference to the engine.
    /// </summary>
    private static bool IsEngineObject(ITypeSymbol type)
    {
        for (var at = type; at is not null; at = at.BaseType)
            if (at.Name == "EngineObject" && at.ContainingNamespace.Name == "Stage")
                return true;
        return false;
    }
}
