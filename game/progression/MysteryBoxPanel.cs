namespace Game;

/// <summary>The panel of the mystery boxes.</summary>
public class MysteryBoxPanel : Component
{
    public static bool IsShowed { get; protected set; }
}
