namespace GameContent;

/// <summary>
/// A vehicle that falls into the sea throws up the water on both sides of its way, so that it stays in sight, and air comes up
/// around it.
/// </summary>
internal sealed class Plunge : Component
{
    /// <summary>Metres beside the vehicle.</summary>
    private const float Aside = 3.1f;

    /// <summary>Of the water that is thrown up: to the side and along the way, for each metre up.</summary>
    private static readonly Vector2 Lean = new(0.5f, 0.3f);

    /// <summary>The size of the crown around somebody who was thrown, as a share of a vehicle's.</summary>
    private const float OfPerson = 0.55f;

    /// <summary>Of the crown: nothing stands behind it over the sea.</summary>
    private const float Tall = 1.25f;

    public ParticleSystem[] wings = [];
    public WaterCrown crown = null!;
    public ParticleSystem boiling = null!;
    public ParticleSystem glints = null!;
    public ParticleSystem heaps = null!;
    public FlyingThings things = null!;

    public static Plunge Build(SceneBuilder s, SceneObject parent)
    {
        var plunge = s.Object("Plunge", parent).Add<Plunge>();
        plunge.wings = [WaterLooks.WingOfWater(s.Object("Left", parent)), WaterLooks.WingOfWater(s.Object("Right", parent))];
        plunge.boiling = WaterLooks.Boiling(s.Object("Boiling", plunge.Object, default, new Vector3(-90, 0, 0)));
        plunge.glints = WaterLooks.Glints(s.Object("Glints", plunge.Object, Vector3.UnitY));
        plunge.heaps = WaterLooks.HeapsOfFoam(s.Object("Heaps", plunge.Object, new Vector3(0, 0.5f, 0)));
        plunge.things = FlyingThings.Build(s, plunge.Object, [Heap.Rings, Heap.Balls, Heap.Ducks, Heap.Balls], null);
        plunge.crown = WaterCrown.Build(s, plunge.Object);
        plunge.crown.stretch = Tall;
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
            var aside = right * (i * 2 - 1);
            wings[i].Transform.Position = Transform.Position + aside * Aside;
            wings[i].Transform.Rotation = Maths.LookRotation(Vector3.UnitY + aside * Lean.X + ahead * Lean.Y);
            wings[i].Play();
        }
        boiling.Play();
        glints.Play();
        heaps.Play();
        crown.Play(vehicle.ragdollController != null ? OfPerson : 1);
    }

    protected override void FrameStep() => Transform.Position = RearWheelDrive.WorldPos with { Y = Transform.Position.Y };
}
