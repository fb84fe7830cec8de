namespace Game;

/// <summary>Which of the publisher's other games can be offered.</summary>
public static class DisplayAppCrossPromo
{
    /// <summary>There is a link to the game.</summary>
    public static bool IsUrlIconAvailable(DisplayAppEnumType app) => false;
}
