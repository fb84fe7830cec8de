namespace Game;

/// <summary>Boards with a place for an advertisement.</summary>
public enum PlacementEnumType
{
    None = -1,
    PlayMenu = 0,
    ResultPage = 1,
}
