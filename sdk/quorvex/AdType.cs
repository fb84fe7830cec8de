namespace Zentrik.HyperCasual;

/// <summary>The kinds of ads. Their names are sent to analytics.</summary>
public enum AdType
{
    interstitial = 0,
    rewarded = 1,
    banner = 2,
}
