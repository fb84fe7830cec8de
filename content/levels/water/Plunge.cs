namespace GameContent;

/// <summary>
/// The splash of a vehicle that falls into the sea. Water flies up on both sides, so that the vehicle stays visible, and bubbles rise
/// around it.
/// </summary>
internal sealed class Plunge : Component
{
    /// <summary>Distance of the water jets from the vehicle's middle, in metres.</summary>
    private const float JetDistance = 3.1f;

    /// <summary>Direction of the jets: metres to the side (X) and ahead (Y) for each metre upward.</summary>
    private static readonly Vector2 JetDirection = new(0.5f, 0.3f);

    /// <summary>Size of the ring of water that splashes up around a person, as a fraction of the size around a vehicle.</summary>
    private const float PersonCrownSize = 0.55f;

    /// <summary>
    /// Factor for the height of the ring of water. It can be tall, because it is open toward the camera and hides nothing.
    /// </summary>
    private const float CrownHeight = 1.25f;

    public ParticleSystem[] wings = [];
    public WaterCrown crown = null!;
    public ParticleSystem boiling = null!;
    public ParticleSystem glints = null!;
    public ParticleSystem heaps = null!;
    public FlyingDebris things = null!;

    public static Plunge Build(SceneBuilder s, SceneObject parent)
    {
        var plunge = s.Object("Plunge", parent).Add<Plunge>();
        plunge.wings = [WaterLooks.WingOfWater(s.Object("Left", parent)), WaterLooks.WingOfWater(s.Object("Right", parent))];
        plunge.boiling = WaterLooks.Boiling(s.Object("Boiling", plunge.Object, default, new Vector3(-90, 0, 0)));
        plunge.glints = WaterLooks.Glints(s.Object("Glints", plunge.Object, Vector3.UnitY));
        plunge.heaps = WaterLooks.HeapsOfFoam(s.Object("Heaps", plunge.Object, new Vector3(0, 0.5f, 0)));
        plunge.things = FlyingDebris.Build(s, plunge.Object, [Heap.Rings, Heap.Balls, Heap.Ducks, Heap.Balls], null);
        plunge.crown = WaterCrown.Build(s, plunge.Object);
        plunge.crown.stretch = CrownHeight;
        plunge.Enabled = false;
        return plunge;
    }

    public void Play(RearWheelDrive vehicle)
    {
        var isFirst = !Enabled;
        Enabled = true;
        FrameStep();
        if (isFirst)
            things.Play(Transform.Position.Y);
        else
            things.Again(Transform.Position.Y);
        var ahead = Maths.Normalise(vehicle.Rigid.Velocity with { Y = 0 });
        var right = new Vector3(ahead.Z, 0, -ahead.X);
        for (var i = 0; i < wings.Length; i++)
        {
            var outward = right * (i * 2 - 1);
            wings[i].Transform.Position = Transform.Position + outward * JetDistance;
            wings[i].Transform.Rotation = Maths.LookRotation(Vector3.UnitY + outward * JetDirection.X + ahead * JetDirection.Y);
            wings[i].Play();
        }
        boiling.Play();
        glints.Play();
        heaps.Play();
        crown.Play(vehicle.ragdollController != null ? PersonCrownSize : 1);
    }

    protected override void FrameStep() => Transform.Position = RearWheelDrive.WorldPos with { Y = Transform.Position.Y };
}
