namespace Zentrik.HyperCasual;

/// <summary>Kinds of advertisement. The names are what is sent.</summary>
public enum AdType
{
    interstitial = 0,
    rewarded = 1,
    banner = 2,
}
