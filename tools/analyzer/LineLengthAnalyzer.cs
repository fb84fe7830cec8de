/*
 * Reports each line of a syntax tree that is longer than the limit, unless a text literal lies on
 * it. Check measures the lines and calls HoldsText, which searches the tokens, only for those that
 * are too long.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Text;

namespace Stage.Analyzer;

/// <summary>Keeps lines within 140 characters. A line with a text literal may be longer, because the literal can't be broken.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LineLengthAnalyzer : DiagnosticAnalyzer
{
    private const int MaxLength = 140;

    private static readonly DiagnosticDescriptor Rule = new(
        "STAGE002",
        "This line is too long",
        "This line has {0} characters, at most {1} are allowed",
        "Readability",
        DiagnosticSeverity.Warning,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSyntaxTreeAction(Check);
    }

    private static void Check(SyntaxTreeAnalysisContext context)
    {
        var root = context.Tree.GetRoot(context.CancellationToken);
        foreach (var line in context.Tree.GetText(context.CancellationToken).Lines)
        {
            // End lies before the line break, so the break isn't counted. A line of exactly 140
            // characters passes, and one of 141 is reported.
            var length = line.End - line.Start;
            if (length <= MaxLength || HoldsText(root, line.Span))
                continue;
            context.ReportDiagnostic(Diagnostic.Create(Rule, Location.Create(context.Tree, line.Span), length, MaxLength));
        }
    }

    /// <summary>
    /// DescendantTokens may also return neighbours that touch the line only with their surrounding
    /// spaces or comments, so the token's own span is checked again. A raw literal over several
    /// lines is one token and exempts each line it covers. Comments aren't tokens, so a long
    /// comment is reported.
    /// </summary>
    private static bool HoldsText(SyntaxNode root, TextSpan line) => root.DescendantTokens(line).Any(token =>
        token.Span.OverlapsWith(line)
        && token.Kind() is SyntaxKind.StringLiteralToken
            or SyntaxKind.InterpolatedStringTextToken
            or SyntaxKind.SingleLineRawStringLiteralToken
            or SyntaxKind.MultiLineRawStringLiteralToken);
}
