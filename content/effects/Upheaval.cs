namespace GameContent;

/// <summary>
/// Where a vehicle meets something hard, dust shoots away over the ground, and things of the place fly up on both sides of it,
/// whole in the picture.
/// </summary>
internal sealed class Upheaval : Component
{
    /// <summary>Metres from the ground to the middle of the dust.</summary>
    private const float DustHeight = 0.7f;

    /// <summary>
    /// Of dry earth, which takes a little of the colour of what lies on it. With more of it, it would be grey on a blue road.
    /// </summary>
    private static readonly Color Earth = Color.Hex("FFEBC8");
    private const float OfGround = 0.08f;

    /// <summary>Metres from a vehicle to what it has come down on, at most.</summary>
    private const float Below = 1.2f;

    private const int Puffs = 14;
    private const int Splinters = 30;
    private const int FromBumper = 14;
    private const int LowPuffs = 32;

    /// <summary>Metres from them to the dust.</summary>
    private const float OverLow = 0.5f;

    /// <summary>Metres from the eye to the vehicle: out of its seat one would see nothing but things that fly.</summary>
    private const float Near = 3;

    /// <summary>Metres from the vehicle's middle toward the eye, where its bumper is: that is where they burst.</summary>
    private const float Ahead = 1.9f;

    /// <summary>Around somebody without a vehicle, who would be lost in so much dust.</summary>
    public bool isOfPerson;

    private ParticleSystem _dust = null!;
    private ParticleSystem _splinters = null!;
    private ParticleSystem _low = null!;
    private FlyingThings _things = null!;
    private float _dustAt;

    /// <param name="ground">Its colour by day: by night it is in the light of the lamps.</param>
    /// <param name="things">What belongs to the place.</param>
    /// <param name="isOfPerson">No crate bursts then.</param>
    public static Upheaval Build(SceneBuilder s, SceneObject parent, Color ground, Heap[] things, bool isOfPerson)
    {
        var upheaval = s.Object("Upheaval", parent).Add<Upheaval>();
        upheaval.isOfPerson = isOfPerson;
        upheaval._things = FlyingThings.Build(s, upheaval.Object, things, isOfPerson ? null : Heap.Sides);
        var dust = Color.Lerp(Earth, ground, OfGround);
        upheaval._dust = EffectLooks.BurstOfDust(s.Object("Dust", upheaval.Object), dust);
        // A vehicle is long, and seen from its side it would hide them.
        upheaval._dust.Look = upheaval._dust.Look with { Clear = EffectLooks.NearEye, Speed = (3, 6), Radius = 2.6f };
        var splinters = s.Object("Splinters", upheaval.Object);
        upheaval._splinters = isOfPerson ? DebrisLooks.Debris(splinters, ground, Splinters) : DebrisLooks.FromBumper(splinters);
        upheaval._low = EffectLooks.BlowDust(s.Object("LowDust", upheaval.Object), dust);
        return upheaval;
    }

    /// <summary>Nothing while the last one still flies.</summary>
    /// <param name="ground">Its height.</param>
    /// <param name="throws">Things fly, too.</param>
    public void Play(float ground, bool throws)
    {
        if (!_things.IsOver)
            return;
        _things.Play(ground, throws || isOfPerson, isOfPerson ? 0 : Near);
        Stir(ground);
    }

    /// <summary>Once more, under a wreck that leaps and comes down again.</summary>
    /// <param name="ground">Its height.</param>
    public void Again(float ground)
    {
        if (!_things.AreLeaving)
            return;
        _things.Again(ground);
        Stir(ground);
    }

    private void Stir(float ground)
    {
        var way = Camera.Main is { } camera
            ? Maths.Normalise((camera.Transform.Position - Transform.Position) with { Y = 0 })
            : Vector3.Zero;
        var bumper = (Transform.Position + way * Ahead) with { Y = ground };
        // Whoever comes down on a roof or a heap stirs up what lies there.
        _dustAt = Math.Max(ground, Transform.Position.Y - Below) + DustHeight;
        _dust.Transform.Position = Transform.Position with { Y = _dustAt };
        _low.Transform.Position = Transform.Position with { Y = _dustAt - OverLow };
        _splinters.Transform.Position = bumper + Vector3.UnitY * 0.4f;
        if (!isOfPerson)
        {
            _dust.Emit(Puffs);
            _low.Emit(LowPuffs);
        }
        if (Quality.DrawsShadows)
            _splinters.Emit(isOfPerson ? Splinters : FromBumper);
    }

    protected override void LateStep()
    {
        if (_things.IsOver)
            return;
        // It moves on with the vehicle, but does not leap with it.
        _dust.Transform.Position = _dust.Transform.Position with { Y = _dustAt };
        _low.Transform.Position = _low.Transform.Position with { Y = _dustAt - OverLow };
    }
}
