namespace Game;

/// <summary>The splash at the start.</summary>
public sealed class StartLogoController : Component
{
    public static bool IsShowed { get; private set; }
}
