namespace Game;

/// <summary>Which tutorial is on.</summary>
public class GameTutorial : Component
{
    public static bool IsAnyTutorialEnabled { get; protected set; }

    public static bool IsThirdTutorialEnabled { get; protected set; }

    public static bool IsTutorialOnScene { get; protected set; }

    public static bool IsHandTutorialEnabled { get; protected set; }
}
