namespace Game;

/// <summary>One of the publisher's other games, as the catalogue describes it.</summary>
public sealed class DisplayAppCrossPromoInfo
{
    public string AppTypeID = "";
    public string AppName = "";
    public Sprite? AppIcon;

    public DisplayAppEnumType AppEnumType =>
        Enum.TryParse<DisplayAppEnumType>(AppTypeID, out var type) ? type : DisplayAppEnumType.NONE;
}
