namespace GameContent;

/// <summary>Whoever was thrown so hard that his soles burn: flames behind him, as long as he is fast.</summary>
internal sealed class FlightFires : Component
{
    /// <summary>Metres a second.</summary>
    private const float Hot = 9;

    /// <summary>How far they follow his legs, where 1 is as much as the wind.</summary>
    private const float AlongLegs = 1.1f;

    private static readonly int[] Feet = [8, 14];

    public FlyingFigure figure = null!;

    /// <summary>At his feet.</summary>
    public Transform[] places = [];

    public ParticleSystem[] fires = [];

    /// <param name="core">Of the light in them.</param>
    /// <param name="edge">Around that.</param>
    public static void AddTo(SceneBuilder s, FlyingFigure figure, Color core, Color edge)
    {
        var soles = figure.Object.Add<FlightFires>();
        soles.figure = figure;
        foreach (var _ in Feet)
        {
            var place = s.Object("Fire" + XRay.NoLimb, figure.Object);
            soles.places = [.. soles.places, place.Transform];
            var flame = PipeLooks.AddFlame(place);
            (flame.Rate, flame.Capacity, flame.StartColor) = (70, 30, core);
            flame.Look = flame.Look with { Size = new(0.26f, 0.5f), Speed = new(5, 10), Life = new(0.1f, 0.3f) };
            var blaze = PipeLooks.AddBlaze(flame);
            blaze.StartColor = edge;
            soles.fires = [.. soles.fires, flame, blaze];
        }
    }

    protected override void LateStep()
    {
        var velocity = Stuntman.Thrown is { ragdollMainRigid: { } body } && NewCarCounterManager.Instance?.CarScript is not { isOnWaterHit: true } ? body.Velocity : default;
        foreach (var fire in fires)
            fire.Emission = velocity.Z > Hot;
        if (velocity.Z <= Hot)
            return;
        for (var i = 0; i < places.Length; i++)
        {
            var foot = figure.seen[Feet[i]];
            places[i].SetPose(foot.Position, Maths.LookRotation(-Maths.Normalise(velocity) - foot.Up * AlongLegs));
        }
    }
}
