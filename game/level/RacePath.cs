namespace Game;

/// <summary>The way a race takes through the level.</summary>
public class RacePath : Component
{
    public HermitSpline spline { get; protected set; } = new();

    public static RacePath? Ins { get; protected set; }
}
