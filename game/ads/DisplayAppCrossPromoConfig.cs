namespace Game;

/// <summary>The catalogue of the publisher's other games.</summary>
public sealed class DisplayAppCrossPromoConfig : DataAsset
{
    private static DisplayAppCrossPromoConfig? instance;

    public static DisplayAppCrossPromoConfig? Instance =>
        instance = instance.OrNone() ?? ContentStore.Load<DisplayAppCrossPromoConfig>(nameof(DisplayAppCrossPromoConfig));

    /// <summary>The entry of the game that runs.</summary>
    public DisplayAppCrossPromoInfo? CurrentAppSettingsInfo => null;

    /// <summary>The other games that can be offered with their icon.</summary>
    public IReadOnlyList<DisplayAppCrossPromoInfo> AllAvailableIconInfos => [];

    public DisplayAppCrossPromoInfo? GetAppSettingsInfo(DisplayAppEnumType app) => null;
}
