namespace GameContent;

/// <summary>
/// Whoever has come down on a road breaks through a barrier, which flies up on both sides of him. That is only for the eye: it
/// brakes nobody.
/// </summary>
internal sealed class RoadBurst : Component
{
    /// <summary>Of the star, and metres from the vehicle's middle to it, away from the eye.</summary>
    private const float Size = 4, Behind = 4;

    // Things of the barrier, and metres from one to the next.
    private const int Things = 6;
    private const float Pitch = 2.3f;

    /// <summary>Metres: their longest side.</summary>
    private const float High = 2.1f;

    /// <summary>Of the size of what flies beside a car: a truck is wider.</summary>
    private const float Small = 0.7f;

    /// <summary>From the vehicle's middle to its bumper, in metres.</summary>
    private const float Bumper = 4;

    public SceneObject barrier = null!;
    public GroundBurst upheaval = null!;
    public ParticleSystem star = null!;

    /// <param name="ground">Its colour.</param>
    /// <param name="at">The barrier.</param>
    /// <param name="slope">Degrees downward.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, Color ground, Vector3 at, float slope)
    {
        var burst = s.Object("RoadBurst", scenery).Add<RoadBurst>();
        Heap[] things = [PropKit.Yard.HeapOfBarrels, PropKit.Yard.HeapOfCrates];
        burst.upheaval = GroundBurst.Build(s, burst.Object, ground, things, isOfPerson: false);
        burst.upheaval.Object.Below<FlyingThings>()!.share = Small;
        burst.star = EffectLooks.Impact(s.Object("Star", burst.Object), Palette.Yellow, Size);
        burst.barrier = s.Object("Barrier", scenery, at, new Vector3(slope, 0, 0));
        for (var i = 0; i < Things; i++)
        {
            var place = s.Object(
                "Place",
                burst.barrier,
                new Vector3((i - (Things - 1) / 2f) * Pitch, 0, i % 2 * 0.7f),
                default,
                new Vector3(High)
            );
            things[i % things.Length].PutOne(s, place, i);
        }
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: var body } vehicle)
            return;
        if (!vehicle.braking)
        {
            // Who flies over it comes down beyond.
            Enabled = body.Position.Z < barrier.Transform.Position.Z;
            return;
        }
        upheaval.Transform.Position = body.Position;
        if (!barrier.Active || body.Position.Z < barrier.Transform.Position.Z - Bumper || Camera.Main is not { } eye)
            return;
        barrier.SetActive(false);
        SfxManager.Instance?.PlaySound(ClipType.woodBreak1);
        star.Transform.Position = eye.Behind(body.Position, Behind);
        star.Carried = body.Velocity;
        star.Play();
        upheaval.Play(body.Position.Y, throws: true);
    }
}
