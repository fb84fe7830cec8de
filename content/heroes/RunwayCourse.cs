/*
 * Builds a flying course that starts with a run-up along a level deck, 60 metres long and 46 high,
 * whose edge lies at z = 0. Dress adds to the street scenery of the base class the start near the
 * rear end of the deck, the trigger at the edge that ends the run-up, and the launch strengths.
 */
namespace GameContent;

/// <summary>A long level way on stilts above a town. Who runs to its end leaps off it and flies.</summary>
internal sealed class RunwayCourse() : StreetCourse("Runway")
{
    private const float Top = 46;
    private const float Length = 60;

    public override float[] Targets => [190, 250, 320];

    public override Daylight Light => Daylight.Evening;

    protected override RampLine Line => new() { Pad = Length, Length = 6, Drop = 0, Kicker = 0, Lip = Top };

    protected override bool BeginsOnPad => false;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        base.Dress(s, scenery);
        s.Object("Start", at: new Vector3(0, Top + 0.02f, 4 - Length)).Add<StartingPlayerLocation>();
        AddVolume<RunningStartEndTrigger>(s, new Vector3(0, Top, 0));
        var launch = s.Object("Upgrades").Add<LevelUpgrades>();
        launch.maxUpgradeLvl = 60;
        // Fraction of upgrades bought, then strength: 6 of 60 levels already give 0.36, so early
        // purchases count most.
        launch.curve = Curve.Lines((0, 0), (0.1f, 0.36f), (0.3f, 0.7f), (1, 1));
        (launch.startVelocityMin, launch.startVelocityMax) = (new Vector3(0, 8, 20), new Vector3(0, 14, 40));
        (launch.flyingVelocityMin, launch.flyingVelocityMax) = (new Vector3(0, 5, 4), new Vector3(0, 8, 12));
        Heroes.ViewNear(s, 3.9f);
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal) => PropField.Build(s, goal, new Vector3(0, 0, -24), 3);
}
