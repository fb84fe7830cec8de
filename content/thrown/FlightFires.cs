namespace GameContent;

/// <summary>Whoever was thrown so hard that his soles burn: flames behind him, as long as he is fast.</summary>
internal sealed class FlightFires : Component
{
    /// <summary>Metres a second.</summary>
    private const float Hot = 9;

    /// <summary>How far they follow his legs, where 1 is as much as the wind.</summary>
    private const float AlongLegs = 1.1f;

    public FlyingFigure figure = null!;

    /// <summary>At his feet.</summary>
    public Transform[] places = [];

    public ParticleSystem[] fires = [];

    /// <param name="core">The light in them.</param>
    public static void AddTo(SceneBuilder s, FlyingFigure figure, Color core)
    {
        var soles = figure.Object.Add<FlightFires>();
        soles.figure = figure;
        foreach (var _ in DriverBody.Feet)
        {
            var place = s.Object("Fire" + XRay.NoLimb, figure.Object);
            soles.places = [.. soles.places, place.Transform];
            var flames = PipeLooks.AddJet(place, new(0.26f, 0.5f), new(5, 10), new(0.1f, 0.3f));
            flames[0].StartColor = core;
            soles.fires = [.. soles.fires, .. flames];
        }
    }

    protected override void LateStep()
    {
        var velocity =
            Stuntman.Thrown is { ragdollMainRigid: { } body } && NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: true }
                ? body.Velocity
                : default;
        foreach (var fire in fires)
            fire.Emission = velocity.Z > Hot;
        if (velocity.Z <= Hot)
            return;
        for (var i = 0; i < places.Length; i++)
        {
            var foot = figure.seen[DriverBody.Feet[i]];
            places[i].SetPose(foot.Position, Maths.LookRotation(-Maths.Normalise(velocity) - foot.Up * AlongLegs));
        }
    }
}
