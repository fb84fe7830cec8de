namespace Zentrik.HyperCasual;

/// <summary>An ad that was seen.</summary>
/// <param name="revenue">Revenue in US dollars, or null if it is unknown.</param>
public sealed record IronSourceImpressionData(double? revenue, string adNetwork, string adUnit, string placement, string instanceName);
