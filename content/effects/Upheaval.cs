namespace GameContent;

/// <summary>Where a vehicle meets something hard, dust shoots away over the ground, and things of the place fly up on both sides of it, whole in the picture.</summary>
internal sealed class Upheaval : Component
{
    /// <summary>Seconds in the air.</summary>
    private const float Life = 1.3f;

    /// <summary>Of the way to where they are highest, each second: there they are at once.</summary>
    private const float Bang = 16;

    // Seconds until they fall again, and metres a second each second: nothing hangs in the air when all is over.
    private const float Aloft = 0.4f;
    private const float Fall = 17;

    /// <summary>Of the speed of time.</summary>
    private const float Slowest = 0.05f;

    /// <summary>Metres from end to end, of whatever flies.</summary>
    private const float Size = 0.95f;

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
    /// Where in the picture each is at its highest, from its middle to its edges, and how many metres behind the vehicle: on both sides
    /// of it, and below the target and the driver.
    /// </summary>
    private static readonly (Vector2 Place, float Behind)[] Ways = [(new(0.86f, -0.06f), 3), (new(-0.84f, -0.1f), 3)];

    /// <summary>From the picture's middle to its lower edge.</summary>
    private const float Lowest = -0.3f;

    private readonly record struct Thing(MeshRenderer Look, Vector3 Middle, Vector3 Axis, float Spin);

    private readonly Thing[] _things = new Thing[Ways.Length];
    private ParticleSystem _dust = null!;
    private ParticleSystem _splinters = null!;
    private ParticleSystem _low = null!;
    private float _age = Life;
    private float _dustAt;

    /// <param name="ground">Its colour by day: by night it is in the light of the lamps.</param>
    /// <param name="things">What belongs to the place.</param>
    public static Upheaval Build(SceneBuilder s, SceneObject parent, Color ground, Heap[] things)
    {
        var upheaval = s.Object("Upheaval", parent).Add<Upheaval>();
        var chance = new ChanceSource(61);
        for (var i = 0; i < Ways.Length; i++)
        {
            var thing = things[i % things.Length];
            var share = Size / Math.Max(thing.Size.X, Math.Max(thing.Size.Y, thing.Size.Z));
            var look = s.Put("Thing", thing.Look(i), Heap.PaintThrown, upheaval.Object, default, default, thing.Scale * share).WithoutShadow().Get<MeshRenderer>()!;
            look.Enabled = false;
            upheaval._things[i] = new(look, new Vector3(0, (0.5f - thing.Foot) * thing.Size.Y * share, 0), Maths.Normalise(chance.InUnitSphere), chance.Range(3f, 6f));
        }
        var dust = Color.Lerp(Earth, ground, OfGround);
        upheaval._dust = EffectLooks.BurstOfDust(s.Object("Dust", upheaval.Object), dust);
        // A vehicle is long, and seen from its side it would hide them.
        upheaval._dust.Look = upheaval._dust.Look with { Clear = EffectLooks.NearBumper, Speed = (4, 8), Radius = 3 };
        upheaval._splinters = DebrisLooks.FromBumper(s.Object("Splinters", upheaval.Object));
        upheaval._low = EffectLooks.BlowDust(s.Object("LowDust", upheaval.Object), dust);
        return upheaval;
    }

    /// <summary>As far as there is room above what is told there.</summary>
    private static Vector2 BelowTarget(Camera camera, Vector2 place, float away)
    {
        if (TargetOutline.InPicture(camera) is not { } target)
            return place;
        var (high, room) = (camera.HalfHeight(), target.Radius + Size / 2 / away);
        var middle = 2 * target.Middle - Vector2.One;
        return Math.Abs(place.X - middle.X) * high * camera.Aspect < room ? place with { Y = Maths.Clamp(middle.Y - room / high, Lowest, place.Y) } : place;
    }

    /// <summary>Nothing while the last one still flies.</summary>
    /// <param name="ground">Its height.</param>
    public void Play(float ground)
    {
        if (_age < Life)
            return;
        _age = 0;
        var way = Camera.Main is { } camera ? Maths.Normalise((camera.Transform.Position - Transform.Position) with { Y = 0 }) : Vector3.Zero;
        var bumper = (Transform.Position + way * Ahead) with { Y = ground };
        // Whoever comes down on a roof or a heap stirs up what lies there.
        _dustAt = Math.Max(ground, Transform.Position.Y - Below) + DustHeight;
        _dust.Transform.Position = Transform.Position with { Y = _dustAt };
        _low.Transform.Position = Transform.Position with { Y = _dustAt - OverLow };
        _splinters.Transform.Position = bumper + Vector3.UnitY * 0.6f;
        _dust.Emit(Puffs);
        _low.Emit(LowPuffs);
        if (Quality.DrawsShadows)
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
        var fallen = Math.Max(_age - Aloft, 0);
        for (var i = 0; i < _things.Length; i++)
        {
            var (thing, (place, behind)) = (_things[i], Ways[i]);
            thing.Look.Enabled = _age < Life && away > Near;
            var top = eye.Position + camera.WayTo(BelowTarget(camera, place, away + behind)) * (away + behind);
            var at = Vector3.Lerp(Transform.Position + eye.Forward * behind, top, 1 - MathF.Exp(-Bang * _age)) - Vector3.UnitY * (Fall / 2 * fallen * fallen);
            var turn = Quaternion.CreateFromAxisAngle(thing.Axis, thing.Spin * _age + i);
            (thing.Look.Transform.Position, thing.Look.Transform.Rotation) = (at - Vector3.Transform(thing.Middle, turn), turn);
        }
    }
}
