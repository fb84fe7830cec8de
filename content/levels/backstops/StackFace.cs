namespace GameContent;

/// <summary>Parts of a stack, and the things that fly from those that are hit.</summary>
internal sealed class StackFace : Face
{
    private const float Gravity = 9.81f;

    /// <summary>Metres farther from his middle in which nothing stands before his lamps.</summary>
    private const float NoseRoom = 2;

    /// <summary>Half of what breaks through.</summary>
    private const float HalfGap = 3.2f;

    // Metres a second upward, by the speed of who comes.
    private const float Slow = 12;
    private const float Fast = 45;

    // Metres around the place where he stops, in which they come down: not toward the eye.
    private const float Aside = 3.6f;
    private const float Short = -0.5f;
    private const float Beyond = 7;

    /// <summary>The share of their way from the middle at which they set out: at the edges of the picture they would be huge.</summary>
    private const float Drawn = 0.6f;

    private const int PieceCount = 80;

    /// <summary>Metres: it rolls away over the ground, and leaves the target in sight.</summary>
    private const float DustHeight = 0.5f;

    /// <summary>The share of his way after which the great effect comes: then he is seen in it.</summary>
    private const float Late = 0.7f;

    /// <summary>Each as wide as the others, beside each other.</summary>
    public Transform[] parts = [];

    public float width;

    /// <summary>Of the things in each part, at their feet.</summary>
    public Vector3[] places = [];

    public Body[] loose = [];
    public SceneObject group = null!;
    public float foot;
    public ParticleSystem pieces = null!;
    public ParticleSystem dust = null!;
    public ParticleSystem? burst;
    public BouncyFloor? floor;

    private int _thrown;
    private float _burstFrom = float.PositiveInfinity;

    /// <summary>Behind it there is room for the eye.</summary>
    public override float FrontAt(float x) => 0;

    public override void Meet(Vector3 nose, float speed, float stop)
    {
        group.SetActive(true);
        Get<ClearView>()!.room += NoseRoom;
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
        pieces.Emit(PieceCount);
        dust.Play();
        _burstFrom = Maths.Lerp(nose.Z, stop, Late);
    }

    public override void Hold(Body guest) => floor.OrNone()?.Hold(guest);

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
        var up = Maths.Lerp(2.5f, 6, Maths.InverseLerp(Slow, Fast, speed)) * Chance.Range(0.75f, 1.25f);
        var time = (up + MathF.Sqrt(up * up + 2 * Gravity * from.Y)) / Gravity;
        var to = new Vector3(middle + Chance.Range(-Aside, Aside), 0, stop + Chance.Range(-Short, Beyond));
        from.X = Maths.Lerp(middle, from.X, Drawn);
        thing.Transform.LocalPosition = from;
        thing.Velocity = (to - from) with { Y = 0 } / time + Vector3.UnitY * up;
        thing.Spin = new Vector3(Chance.Range(-5, 5f), Chance.Range(-3, 3f), Chance.Range(-5, 5f));
    }

    /// <summary>On their way up they do not stop who threw them.</summary>
    protected override void PhysicsStep()
    {
        for (var i = 0; i < _thrown; i++)
            if (loose[i].OrNone() is { Velocity.Y: < 0 } thing && thing.Get<BoxCollider>() is { IsTrigger: true } box)
                box.IsTrigger = false;
    }
}
