namespace GameContent;

/// <summary>
/// The front of a pile, built of parts that stand side by side. A hit removes parts and throws their things into the air.
/// </summary>
internal sealed class StackFace : Face
{
    /// <summary>
    /// After a hit, things are hidden in a wider area between the camera and the vehicle, so that they don't cover the headlights. This is
    /// the extra radius of the area, in metres.
    /// </summary>
    private const float HeadlightRoom = 2;

    /// <summary>Half the width of the gap that a vehicle breaks, in metres.</summary>
    private const float HalfGap = 3.2f;

    /// <summary>
    /// The explosion that throws the things of the pile is weakest when a vehicle hits the pile at this speed or slower, in metres per
    /// second.
    /// </summary>
    private const float SlowImpact = 12;

    /// <summary>The explosion is strongest when a vehicle hits the pile at this speed or faster, in metres per second.</summary>
    private const float FastImpact = 45;

    /// <summary>Force of the weakest explosion at its centre, in newtons for each kilogram of a thing.</summary>
    private const float WeakExplosion = 400;

    /// <summary>Force of the strongest explosion at its centre, in newtons for each kilogram of a thing.</summary>
    private const float StrongExplosion = 750;

    /// <summary>The explosion throws things that are at most this many metres from its centre. Things farther away only fall.</summary>
    private const float ExplosionRadius = 16;

    /// <summary>
    /// Centre of the explosion, relative to the point on the ground below the vehicle's nose. It is underground below the vehicle, so that
    /// things fly up and forward, and none lands between the vehicle and the camera behind it.
    /// </summary>
    private static readonly Vector3 ExplosionCentre = new(0, -2.5f, -3.5f);

    /// <summary>
    /// When things of the pile start to fly, their sideways distance from the vehicle is multiplied by this factor. This keeps them away
    /// from the edge of the frame, where they would look huge.
    /// </summary>
    private const float StartSpread = 0.6f;

    private const int FragmentCount = 80;

    /// <summary>Height of the dust in metres. It is low, so that the dust stays on the ground and leaves the target visible.</summary>
    private const float DustHeight = 0.5f;

    /// <summary>
    /// The extra effect (a splash, for example) starts when the vehicle has covered this share of its stopping distance, so that the
    /// vehicle is seen inside it.
    /// </summary>
    private const float BurstStart = 0.7f;

    /// <summary>The parts of the pile. They stand side by side and are equally wide.</summary>
    public Transform[] parts = [];

    public float width;

    /// <summary>Positions of the things within one part of the pile, at their lower ends.</summary>
    public Vector3[] places = [];

    public Body[] loose = [];
    public SceneObject group = null!;
    public float foot;
    public ParticleSystem pieces = null!;
    public ParticleSystem dust = null!;
    public ParticleSystem? burst;

    private int _thrown;
    private float _burstFrom = float.PositiveInfinity;

    /// <summary>
    /// Returns the target's position, not the front of the pile. The camera never moves beyond the position that this method returns, but
    /// it may follow a vehicle into the pile.
    /// </summary>
    public override float FrontAt(float x) => 0;

    public override void Meet(Vector3 nose, float speed, float stop)
    {
        group.SetActive(true);
        Get<ClearView>()!.room += HeadlightRoom;
        foreach (var part in parts)
        {
            if (Math.Abs(part.LocalPosition.X - nose.X) > width / 2 + HalfGap)
                continue;
            part.Object.SetActive(false);
            foreach (var place in places)
                if (_thrown < loose.Length)
                    loose[_thrown++].Transform.LocalPosition = StartOf(part.LocalPosition + place, nose.X);
        }
        var force = Maths.Lerp(WeakExplosion, StrongExplosion, Maths.InverseLerp(SlowImpact, FastImpact, speed));
        var centre = Transform.ToWorld(nose with { Y = 0 } + ExplosionCentre);
        for (var i = 0; i < _thrown; i++)
            loose[i].AddExplosion(force * loose[i].Mass * Chance.Range(0.75f, 1.25f), centre, ExplosionRadius);
        for (var i = _thrown; i < loose.Length; i++)
            loose[i].Object.SetActive(false);
        pieces.Transform.LocalPosition = nose;
        dust.Transform.LocalPosition = nose with { Y = DustHeight };
        pieces.Emit(FragmentCount);
        dust.Play();
        _burstFrom = Maths.Lerp(nose.Z, stop, BurstStart);
    }

    public override void Press(Vector3 nose)
    {
        if (burst == null || nose.Z < _burstFrom)
            return;
        _burstFrom = float.PositiveInfinity;
        burst.Transform.LocalPosition = nose;
        burst.Play();
    }

    private Vector3 StartOf(Vector3 place, float middle) =>
        new(Maths.Lerp(middle, place.X, StartSpread), place.Y + foot, place.Z);

    /// <summary>Makes things solid once they fall. On their way up they would stop the vehicle that threw them.</summary>
    protected override void PhysicsStep()
    {
        for (var i = 0; i < _thrown; i++)
            if (loose[i].OrNone() is { Velocity.Y: < 0 } thing && thing.Get<BoxCollider>() is { IsTrigger: true } box)
                box.IsTrigger = false;
    }
}
