namespace GameContent;

/// <summary>
/// The front of a pile, built of parts that stand side by side. A hit removes parts and throws their things into the air.
/// </summary>
internal sealed class StackFace : Face
{
    private const float Gravity = 9.81f;

    /// <summary>Extra width of the gap in front of the vehicle's headlights, in metres, so that no things stand there.</summary>
    private const float HeadlightRoom = 2;

    /// <summary>Half the width of the gap that a vehicle breaks, in metres.</summary>
    private const float HalfGap = 3.2f;

    /// <summary>Things of the pile fly lowest when a vehicle hits it at this speed or slower, in metres per second.</summary>
    private const float SlowImpact = 12;

    /// <summary>Things of the pile fly highest when a vehicle hits it at this speed or faster, in metres per second.</summary>
    private const float FastImpact = 45;

    /// <summary>Largest sideways distance from the spot where the vehicle stops to the place where a thing lands, in metres.</summary>
    private const float ScatterSideways = 3.6f;

    /// <summary>
    /// Smallest distance behind the vehicle at which a thing lands, in metres. Nothing lands between the vehicle and the camera.
    /// </summary>
    private const float MinBeyond = 0.5f;

    /// <summary>Largest distance behind the vehicle at which a thing lands, in metres.</summary>
    private const float MaxBeyond = 7;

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

    /// <summary>Always 0 (the target's own position), because the camera may follow the vehicle through the pile's front.</summary>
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
                    Throw(loose[_thrown++], part.LocalPosition + place + Vector3.UnitY * foot, nose.X, speed, stop);
        }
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

    private void Throw(Body thing, Vector3 from, float middle, float speed, float stop)
    {
        var up = Maths.Lerp(2.5f, 6, Maths.InverseLerp(SlowImpact, FastImpact, speed)) * Chance.Range(0.75f, 1.25f);
        var time = (up + MathF.Sqrt(up * up + 2 * Gravity * from.Y)) / Gravity;
        var to = new Vector3(middle + Chance.Range(-ScatterSideways, ScatterSideways), 0, stop + Chance.Range(MinBeyond, MaxBeyond));
        from.X = Maths.Lerp(middle, from.X, StartSpread);
        thing.Transform.LocalPosition = from;
        thing.Velocity = (to - from) with { Y = 0 } / time + Vector3.UnitY * up;
        thing.Spin = new Vector3(Chance.Range(-5, 5f), Chance.Range(-3, 3f), Chance.Range(-5, 5f));
    }

    /// <summary>Makes things solid once they fall. On their way up they would stop the vehicle that threw them.</summary>
    protected override void PhysicsStep()
    {
        for (var i = 0; i < _thrown; i++)
            if (loose[i].OrNone() is { Velocity.Y: < 0 } thing && thing.Get<BoxCollider>() is { IsTrigger: true } box)
                box.IsTrigger = false;
    }
}
