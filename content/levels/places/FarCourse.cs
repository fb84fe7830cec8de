namespace GameContent;

/// <summary>A place for those who have been through all others: it is crossed in a way of its own.</summary>
internal abstract class FarCourse(string name) : Course(name)
{
    public override int FirstRound => 1;

    /// <summary>Metres from the ramp's end.</summary>
    protected virtual float HeapsFrom => 50;

    protected override RampLine Line => new() { Length = 75, Drop = 24, Kick = 16 };

    protected abstract override PropKit Props { get; }

    protected override Heap[] Heaps => [Props.HeapOfBarrels, Props.HeapOfCrates];

    protected override Backstop Backstop => Pile(Props.HeapOfCrates);

    protected override void BuildGoal(SceneBuilder s, SceneObject goal) => LayHeaps(s, goal, HeapsFrom);
}
