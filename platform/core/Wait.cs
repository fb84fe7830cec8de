namespace Stage;

/// <summary>
/// Values that a routine can yield. It can also yield null (the next frame), a routine, an iterator or a scene operation.
/// </summary>
public sealed class Wait
{
    internal enum Kind
    {
        EndOfFrame,
        PhysicsStep,
        Game,
        Real,
        Condition,
    }

    internal readonly Kind For;
    internal readonly double Length;
    internal readonly Func<bool>? Condition;

    private Wait(Kind kind, double length = 0, Func<bool>? condition = null)
    {
        For = kind;
        Length = length;
        Condition = condition;
    }

    public static readonly Wait EndOfFrame = new(Kind.EndOfFrame);

    public static readonly Wait PhysicsStep = new(Kind.PhysicsStep);

    /// <summary>Waits for the given game time. 0 or less waits for the next frame.</summary>
    public static Wait Seconds(double seconds) => new(Kind.Game, seconds);

    public static Wait RealSeconds(double seconds) => new(Kind.Real, seconds);

    public static Wait Until(Func<bool> condition) => new(Kind.Condition, 0, condition);

    public static Wait While(Func<bool> condition) => new(Kind.Condition, 0, () => !condition());
}
