namespace GameContent;

/// <summary>
/// A barrier that flies apart when a vehicle on the road drives through it. It is only an effect and doesn't slow the vehicle down.
/// </summary>
internal sealed class BarrierBurst : Component
{
    /// <summary>Size of the star-shaped flash that marks the hit, in metres.</summary>
    private const float StarSize = 4;

    /// <summary>The star-shaped flash is this far behind the vehicle, as seen from the camera, in metres.</summary>
    private const float StarBehind = 4;

    private const int ThingCount = 6;

    /// <summary>Distance between two things in the barrier, in metres.</summary>
    private const float ThingSpacing = 2.3f;

    /// <summary>The longest side of the things in the barrier, in metres.</summary>
    private const float ThingSize = 2.1f;

    /// <summary>
    /// Size of the flying pieces, as a fraction of their usual size. Smaller pieces are completely visible beside a truck, which fills much
    /// of the screen.
    /// </summary>
    private const float PieceScale = 0.7f;

    /// <summary>Distance from the vehicle's middle to its bumper, in metres.</summary>
    private const float Bumper = 4;

    public SceneObject barrier = null!;
    public GroundBurst upheaval = null!;
    public ParticleSystem star = null!;

    /// <param name="ground">The ground's colour.</param>
    /// <param name="at">Position of the barrier.</param>
    /// <param name="slope">Slope of the road, in degrees downward.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, Color ground, Vector3 at, float slope)
    {
        var burst = s.Object("RoadBurst", scenery).Add<BarrierBurst>();
        Heap[] things = [PropKit.Yard.HeapOfBarrels, PropKit.Yard.HeapOfCrates];
        burst.upheaval = GroundBurst.Build(s, burst.Object, ground, things, isOfPerson: false);
        burst.upheaval.Object.Below<FlyingDebris>()!.share = PieceScale;
        burst.star = EffectLooks.Impact(s.Object("Star", burst.Object), Palette.Yellow, StarSize);
        burst.barrier = s.Object("Barrier", scenery, at, new Vector3(slope, 0, 0));
        for (var i = 0; i < ThingCount; i++)
        {
            var place = s.Object(
                "Place",
                burst.barrier,
                new Vector3((i - (ThingCount - 1) / 2f) * ThingSpacing, 0, i % 2 * 0.7f),
                default,
                new Vector3(ThingSize)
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
            // A vehicle that has flown over the barrier can't drive through it any more, so switch the effect off.
            Enabled = body.Position.Z < barrier.Transform.Position.Z;
            return;
        }
        upheaval.Transform.Position = body.Position;
        if (!barrier.Active || body.Position.Z < barrier.Transform.Position.Z - Bumper || Camera.Main is not { } camera)
            return;
        barrier.SetActive(false);
        SfxManager.Instance?.PlaySound(ClipType.woodBreak1);
        star.Transform.Position = camera.Behind(body.Position, StarBehind);
        star.Carried = body.Velocity;
        star.Play();
        upheaval.Play(body.Position.Y, throws: true);
    }
}
