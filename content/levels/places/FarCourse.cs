namespace GameContent;

/// <summary>
/// Base class of the levels that only appear once the player has finished all others. In each of these levels, vehicles reach the target in
/// a different way.
/// </summary>
internal abstract class FarCourse(string name) : Course(name)
{
    public override int FirstRound => 1;

    /// <summary>Distance from the ramp's end to the first heaps of things that vehicles crash into, in metres.</summary>
    protected virtual float HeapsFrom => 50;

    protected override RampLine Line => new() { Length = 75, Drop = 24, Kick = 16 };

    protected abstract override PropKit Props { get; }

    protected override Heap[] Heaps => [Props.HeapOfBarrels, Props.HeapOfCrates];

    protected override Backstop Backstop => Pile(Props.HeapOfCrates);

    protected override void BuildGoal(SceneBuilder s, SceneObject goal) => LayHeaps(s, goal, HeapsFrom);
}
