namespace GameContent;

/// <summary>A diving tower above a town. Whoever jumps off it can fly.</summary>
internal sealed class SkylineCourse() : StreetCourse("Skyline")
{
    private const float Top = 62;

    public override float[] Targets => [205, 280, 360];

    public override Daylight Light => Daylight.Morning;

    protected override RampLine Line => new() { Length = 21, Drop = 1, Kicker = 9, KickerAngle = 2, Lip = Top };

    protected override bool BeginsOnPad => false;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        base.Dress(s, scenery);
        s.Object("Start", at: new Vector3(0, Top + 0.02f, -1.3f)).Add<StartingPlayerLocation>();
        Heroes.ViewNear(s, 5);
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal) => PropField.Build(s, goal, new Vector3(0, 0, -24), 3);
}
