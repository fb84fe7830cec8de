namespace Stage;

/// <summary>A method of a component that runs over several frames and waits in between.</summary>
public sealed class Routine
{
    internal readonly Component Owner;
    internal readonly string? Name;
    internal readonly Stack<IEnumerator> Bodies = new(1);
    internal readonly IEnumerator Root;

    internal object? Waiting;
    internal double Due;
    internal long Frame;
    internal long PhysicsStep;
    internal int Phase;
    internal bool Stopped;
    internal bool InSegment;

    internal Routine(Component owner, IEnumerator body, string? name)
    {
        Owner = owner;
        Root = body;
        Name = name;
        Bodies.Push(body);
    }

    public bool Done { get; internal set; }
}
