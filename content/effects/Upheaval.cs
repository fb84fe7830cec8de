namespace GameContent;

/// <summary>Where a vehicle meets something hard, dust shoots away over the ground, and things of the place fly up on both sides of it, whole in the picture.</summary>
internal sealed class Upheaval : Component
{
    /// <summary>Seconds in the air.</summary>
    private const float Life = 1.3f;

    /// <summary>Of the way to where they are highest, each second: there they are at once.</summary>
    private const float Bang = 16;

    /// <summary>Seconds until they fly on: nothing hangs in the air when all is over.</summary>
    private const float Aloft = 0.4f;

    /// <summary>Of the speed of time.</summary>
    private const float Slowest = 0.05f;

    /// <summary>Metres from the eye to the vehicle: out of its seat one would see nothing but them.</summary>
    private const float Near = 3;

    /// <summary>Metres from the ground to the middle of the dust.</summary>
    private const float DustHeight = 0.7f;

    /// <summary>Of dry earth, which takes a little of the colour of what lies on it. With more of it, it would be grey on a blue road.</summary>
    private static readonly Color Earth = Color.Hex("FFEBC8");
    private const float OfGround = 0.08f;

    /// <summary>Metres from a vehicle to what it has come down on, at most.</summary>
    private const float Below = 1.2f;

    private const int Puffs = 14;
    private const int Splinters = 30;
    private const int LowPuffs = 32;

    /// <summary>Metres from them to the dust.</summary>
    private const float OverLow = 0.5f;

    /// <summary>Metres from the vehicle's middle toward the eye, where its bumper is: that is where they burst.</summary>
    private const float Ahead = 1.9f;

    /// <summary>
    /// Where in the picture each flies, from its middle to its edges, how many metres behind the vehicle, and its length there: on
    /// both sides of it and below its bumper, and never before the target and the driver.
    /// </summary>
    private static readonly (Vector2 Place, float Behind, float Size)[] Ways =
    [
        (new(-0.86f, -0.14f), 0.4f, 0.46f), (new(0.92f, -0.08f), 1.4f, 0.45f), (new(-0.64f, -0.5f), -0.9f, 0.5f), (new(0.82f, -0.48f), -0.9f, 0.5f),
    ];

    /// <summary>The same for sides of a crate that has burst.</summary>
    private static readonly (Vector2 Place, float Behind, float Size)[] Boards =
    [
        (new(-0.16f, -0.5f), -0.8f, 0.54f), (new(0.36f, -0.54f), -1, 0.54f), (new(-1, -0.4f), -0.6f, 0.6f), (new(0.62f, -0.24f), -0.6f, 0.55f),
    ];

    /// <summary>From the picture's middle to its lower edge.</summary>
    private const float Lowest = -0.3f;

    /// <summary>Of the picture's half, each second and second: they leave it at its sides.</summary>
    private const float Leaving = 28;

    private readonly record struct Thing(MeshRenderer Look, float Scale, Vector3 Middle, Quaternion Turn, Vector3 Axis, float Spin, Vector2 Place, float Behind, float Size);

    /// <summary>Around somebody without a vehicle, who would be lost in so much dust.</summary>
    public bool isOfPerson;

    private readonly Thing[] _things = new Thing[Ways.Length + Boards.Length];
    private ParticleSystem _dust = null!;
    private ParticleSystem _splinters = null!;
    private ParticleSystem _low = null!;
    private float _age = Life;
    private float _dustAt;
    private float _ground;
    private bool _throws;

    /// <param name="ground">Its colour by day: by night it is in the light of the lamps.</param>
    /// <param name="things">What belongs to the place.</param>
    public static Upheaval Build(SceneBuilder s, SceneObject parent, Color ground, Heap[] things)
    {
        var upheaval = s.Object("Upheaval", parent).Add<Upheaval>();
        var chance = new ChanceSource(61);
        for (var i = 0; i < upheaval._things.Length; i++)
        {
            var thing = i < Ways.Length ? things[i % things.Length] : Heap.Sides;
            var (place, behind, size) = i < Ways.Length ? Ways[i] : Boards[i - Ways.Length];
            var share = 1 / Math.Max(thing.Size.X, Math.Max(thing.Size.Y, thing.Size.Z));
            var look = s.Put("Thing", thing.Look(i), Heap.PaintThrown, upheaval.Object).WithoutShadow().Get<MeshRenderer>()!;
            look.Enabled = false;
            upheaval._things[i] = new(look, thing.Scale * share, new Vector3(0, (0.5f - thing.Foot) * thing.Size.Y * share, 0), Turned(i), Maths.Normalise(chance.InUnitSphere), chance.Range(2f, 4f), place, behind, size);
        }
        var dust = Color.Lerp(Earth, ground, OfGround);
        upheaval._dust = EffectLooks.BurstOfDust(s.Object("Dust", upheaval.Object), dust);
        // A vehicle is long, and seen from its side it would hide them.
        upheaval._dust.Look = upheaval._dust.Look with { Clear = EffectLooks.NearBumper, Speed = (4, 8), Radius = 3 };
        upheaval._splinters = DebrisLooks.FromBumper(s.Object("Splinters", upheaval.Object));
        upheaval._low = EffectLooks.BlowDust(s.Object("LowDust", upheaval.Object), dust);
        return upheaval;
    }

    /// <summary>Aslant, so that one sees their depth.</summary>
    private static Quaternion Turned(int number) => number < Ways.Length
        ? Maths.FromEuler(-25, number % 2 == 0 ? 215 : 145, number % 2 == 0 ? 24 : -20)
        : Maths.FromEuler(-30, 25, 50 + 80 * number);

    /// <summary>As far as there is room above what is told there.</summary>
    /// <param name="length">Metres, a metre from the eye.</param>
    private static Vector2 BelowTarget(Camera camera, Vector2 place, float length)
    {
        if (TargetOutline.InPicture(camera) is not { } target)
            return place;
        var (high, room) = (camera.HalfHeight(), target.Radius + length / 2);
        var middle = 2 * target.Middle - Vector2.One;
        return Math.Abs(place.X - middle.X) * high * camera.Aspect < room ? place with { Y = Maths.Clamp(middle.Y - room / high, Math.Min(Lowest, place.Y), place.Y) } : place;
    }

    /// <summary>Nothing while the last one still flies.</summary>
    /// <param name="ground">Its height.</param>
    /// <param name="throws">Things fly, too.</param>
    public void Play(float ground, bool throws)
    {
        if (_age < Life)
            return;
        (_age, _ground, _throws) = (0, ground, throws || isOfPerson);
        var way = Camera.Main is { } camera ? Maths.Normalise((camera.Transform.Position - Transform.Position) with { Y = 0 }) : Vector3.Zero;
        var bumper = (Transform.Position + way * Ahead) with { Y = ground };
        // Whoever comes down on a roof or a heap stirs up what lies there.
        _dustAt = Math.Max(ground, Transform.Position.Y - Below) + DustHeight;
        _dust.Transform.Position = Transform.Position with { Y = _dustAt };
        _low.Transform.Position = Transform.Position with { Y = _dustAt - OverLow };
        _splinters.Transform.Position = bumper + Vector3.UnitY * 0.6f;
        if (!isOfPerson)
        {
            _dust.Emit(Puffs);
            _low.Emit(LowPuffs);
        }
        if (Quality.DrawsShadows && !isOfPerson)
            _splinters.Emit(Splinters);
    }

    protected override void LateStep()
    {
        if (_age >= Life || Camera.Main is not { } camera)
            return;
        // In slow motion, too, one sees it burst.
        _age += Time.Delta / MathF.Sqrt(Math.Max(Time.Scale, Slowest));
        // It moves on with the vehicle, but does not leap with it.
        _dust.Transform.Position = _dust.Transform.Position with { Y = _dustAt };
        _low.Transform.Position = _low.Transform.Position with { Y = _dustAt - OverLow };
        var eye = camera.Transform;
        var away = Vector3.Dot(Transform.Position - eye.Position, eye.Forward);
        var high = camera.HalfHeight();
        var leaving = Math.Max(_age - Aloft, 0);
        // No crate bursts by a person.
        foreach (ref readonly var thing in _things.AsSpan(0, isOfPerson ? Ways.Length : _things.Length))
        {
            thing.Look.Enabled = _throws && _age < Life && (away > Near || isOfPerson);
            // Metres, a metre from the eye.
            var length = thing.Size * high * camera.Aspect;
            var place = BelowTarget(camera, thing.Place, length) + new Vector2(Math.Sign(thing.Place.X) * Leaving * leaving * leaving, 0);
            var way = camera.WayTo(place);
            // None of them is in the ground.
            var far = way.Y < 0 ? Math.Min(away + thing.Behind, (eye.Position.Y - _ground) / (length / 2 - way.Y)) : away + thing.Behind;
            var at = Vector3.Lerp(Transform.Position with { Y = _ground } + eye.Forward * thing.Behind, eye.Position + way * far, 1 - MathF.Exp(-Bang * _age));
            var turn = Quaternion.CreateFromAxisAngle(thing.Axis, thing.Spin * _age) * thing.Turn;
            (thing.Look.Transform.Position, thing.Look.Transform.Rotation) = (at - Vector3.Transform(thing.Middle * length * far, turn), turn);
            thing.Look.Transform.LocalScale = new Vector3(thing.Scale * length * far);
        }
    }
}
