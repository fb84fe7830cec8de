namespace GameContent;

/// <summary>Where only one edition jumps: the target is farther out from level to level, and each has another light.</summary>
internal abstract class OwnPlace(string name) : Course(name)
{
    protected abstract Daylight[] Lights { get; }

    public override Daylight Light => Lights[0];

    public override Daylight LightOf(int version) => Lights[version % Lights.Length];

    public override float[] Targets => [165, 270, 330, 352, 372, 388];

    protected override float LeapRise => 27;

    protected override Gift[] Gifts { get; } = [Gift.Coins, Gift.Ring];

    protected abstract PropKit Props { get; }

    /// <summary>Beside the way everything is free to rise.</summary>
    protected static float Beside(float x, float from, float over) => Maths.Clamp01((Math.Abs(x) - from) / over);

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        PropField.Build(s, goal, new Vector3(0, 0, -47), 6, Props);
        PropField.Build(s, goal, new Vector3(0, 0, -19), 3, Props);
    }
}
