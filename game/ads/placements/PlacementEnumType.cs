namespace Game;

/// <summary>Screens of the game that have a place for an ad.</summary>
public enum PlacementEnumType
{
    None = -1,
    PlayMenu = 0,
    ResultPage = 1,
}
