namespace Game;

/// <summary>The power meter before the start.</summary>
public class PowerIndicator : Component
{
    /// <summary>Of the last launch, from 0.1 to 1.</summary>
    public static float power = 1;
}
