namespace Palvane.Attribution;

public enum AdRevenueMediation
{
    EngineLevelPlay = 0,
    AppLovinMax = 1,
    Custom = 2,
    Direct = 3,
    Other = 4,
}
