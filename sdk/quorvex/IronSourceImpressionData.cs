namespace Zentrik.HyperCasual;

/// <summary>An advertisement that was seen.</summary>
/// <param name="revenue">In US dollars, when it is known.</param>
public sealed record IronSourceImpressionData(double? revenue, string adNetwork, string adUnit, string placement, string instanceName);
