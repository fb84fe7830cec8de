namespace GameContent;

/// <summary>Flames at the feet of a thrown character, as long as he flies fast.</summary>
internal sealed class FlightFires : Component
{
    /// <summary>The flames appear above this forward speed of the character, in metres per second.</summary>
    private const float MinSpeed = 9;

    /// <summary>
    /// How much the flames follow the direction of the legs. At 1 the direction of the legs counts as much as that of the airflow.
    /// </summary>
    private const float LegShare = 1.1f;

    public FlyingFigure figure = null!;

    public Transform[] feet = [];

    public ParticleSystem[] fires = [];

    /// <param name="core">The colour of the light inside the flames.</param>
    public static void AddTo(SceneBuilder s, FlyingFigure figure, Color core)
    {
        var flames = figure.Object.Add<FlightFires>();
        flames.figure = figure;
        foreach (var _ in DriverBody.Feet)
        {
            var place = s.Object("Fire" + XRay.NoLimb, figure.Object);
            flames.feet = [.. flames.feet, place.Transform];
            var jet = PipeLooks.AddJet(place, new(0.26f, 0.5f), new(5, 10), new(0.1f, 0.3f));
            jet[0].StartColor = core;
            flames.fires = [.. flames.fires, .. jet];
        }
    }

    protected override void LateStep()
    {
        var velocity =
            Stuntman.Thrown is { ragdollMainRigid: { } body } && NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: true }
                ? body.Velocity
                : default;
        foreach (var fire in fires)
            fire.Emission = velocity.Z > MinSpeed;
        if (velocity.Z <= MinSpeed)
            return;
        for (var i = 0; i < feet.Length; i++)
        {
            var foot = figure.shownBones[DriverBody.Feet[i]];
            feet[i].SetPose(foot.Position, Maths.LookRotation(-Maths.Normalise(velocity) - foot.Up * LegShare));
        }
    }
}
