namespace GameContent;

/// <summary>Where a vehicle meets something hard, clouds of dust burst out around it, and what stood there flies up on both sides behind it: none of that is between it and the eye.</summary>
internal sealed class Upheaval : Component
{
    /// <summary>Seconds in the air.</summary>
    private const float Life = 1.3f;

    /// <summary>The same of the dust.</summary>
    private const float DustLife = 0.75f;

    /// <summary>Metres a second each second: nothing hangs in the air when all is over.</summary>
    private const float Fall = 17;

    // The burst itself: metres that all flies at once, and how soon.
    private const float Burst = 1.4f;
    private const float Bang = 16;

    /// <summary>Of the speed of time.</summary>
    private const float Slowest = 0.05f;

    private const int Pieces = 8;
    private const int Clouds = 8;

    // They fly to both sides, in radians from straight up: the driver and the target are between them.
    private const float Steepest = 0.65f;
    private const float Flattest = 1.25f;

    /// <summary>Of what stands there, as shares of its own size.</summary>
    private const float Least = 0.45f;
    private const float Most = 0.7f;

    /// <summary>Of the circle around the vehicle that has dust, in radians to each side of its far end.</summary>
    private const float Reach = 2;

    private readonly record struct Way(Vector3 From, Vector3 Speed, Vector3 Axis, float Spin, float Size);

    private readonly Way[] _ways = new Way[Pieces + Clouds];
    private readonly MeshRenderer[] _parts = new MeshRenderer[Pieces + Clouds];
    private float _age = Life;
    private float _ground;

    /// <param name="ground">Its colour by day: by night they are in the light of the lamps.</param>
    /// <param name="things">What stands where vehicles come down.</param>
    public static Upheaval Build(SceneBuilder s, SceneObject parent, Color ground, Heap[] things)
    {
        var upheaval = s.Object("Upheaval", parent).Add<Upheaval>();
        var chance = new ChanceSource(61);
        // Tyres are black lumps from below.
        things = Array.FindAll(things, static thing => thing != Heap.Tyres) is { Length: > 0 } bright ? bright : things;
        var cloud = Cloud(Color.Lerp(ground, Color.Hex("FFF2DC"), 0.72f));
        for (var i = 0; i < Pieces; i++)
        {
            var (aside, up) = MathF.SinCos(chance.Range(Steepest, Flattest));
            aside *= i % 2 * 2 - 1;
            var speed = chance.Range(6f, 10f);
            var thing = things[i / 2 % things.Length];
            upheaval._ways[i] = new(
                new Vector3(aside * 2.2f, 0.4f + up * 0.7f, chance.Range(0.4f, 1.6f)),
                new Vector3(aside * speed * 0.6f, up * speed + 2.5f, chance.Range(0, 2.5f)),
                Maths.Normalise(chance.InUnitSphere), chance.Range(4f, 9f), thing.Scale * chance.Range(Least, Most));
            upheaval.Add(s, i, thing.Look(i), Thrown);
        }
        for (var i = 0; i < Clouds; i++)
        {
            var (sin, cos) = MathF.SinCos(((i + 0.5f) / Clouds * 2 - 1) * Reach);
            upheaval._ways[Pieces + i] = new(
                new Vector3(sin * 1.3f, 0.25f, cos * 1.3f), new Vector3(sin * 3.4f, chance.Range(0.6f, 2.2f), cos * 2.4f), Vector3.UnitY, chance.Range(-2f, 2f), chance.Range(0.6f, 1f));
            upheaval.Add(s, Pieces + i, cloud, Dust);
        }
        return upheaval;
    }

    private void Add(SceneBuilder s, int number, Mesh mesh, Material paint)
    {
        _parts[number] = s.Put("Part", mesh, paint, Object).WithoutShadow().Get<MeshRenderer>()!;
        _parts[number].Enabled = false;
    }

    /// <summary>Nothing while the last one still flies.</summary>
    /// <param name="ground">Its height.</param>
    public void Play(float ground)
    {
        if (_age >= Life)
            (_age, _ground) = (0, ground);
    }

    protected override void LateStep()
    {
        if (_age >= Life)
            return;
        // In slow motion, too, one sees it burst.
        _age += Time.Delta / MathF.Sqrt(Math.Max(Time.Scale, Slowest));
        var eye = Camera.Main?.Transform.Position ?? default;
        var away = Maths.LookRotation((Transform.Position - eye) with { Y = 0 });
        for (var i = 0; i < _parts.Length; i++)
        {
            var (part, way) = (_parts[i], _ways[i]);
            var isDust = i >= Pieces;
            part.Enabled = _age < (isDust ? DustLife : Life);
            if (!part.Enabled)
                continue;
            var place = way.From + way.Speed * _age + Maths.Normalise(way.Speed) * (Burst * (1 - MathF.Exp(-Bang * _age)));
            var size = way.Size;
            if (isDust)
                size *= CloudSize(_age / DustLife);
            else
                place.Y -= Fall / 2 * _age * _age;
            part.Transform.Position = (isDust ? Transform.Position with { Y = _ground } : Transform.Position) + Vector3.Transform(place, away);
            part.Transform.Rotation = Quaternion.CreateFromAxisAngle(way.Axis, way.Spin * (_age + 0.3f) + i);
            part.Transform.LocalScale = new Vector3(size);
        }
    }

    /// <summary>It swells at once, and shrinks to nothing.</summary>
    private static float CloudSize(float part) => (1 - MathF.Exp(-14 * part)) * (1 - part * part);

    private static Material Thrown => Daylight.IsNight
        ? ContentStore.Shared("paint thrown by night", static () => new Surface { Color = new Color(1.6f, 1.5f, 1.4f), Emission = Color.Hex("2A2A48") }.Make("thrown by night"))
        : Paints.Matte;

    private static Material Dust => ContentStore.Shared($"paint burst of dust {Daylight.IsNight}", static () =>
        new Surface { Color = Color.Hex("D8D2CC"), Emission = Daylight.IsNight ? Color.Hex("2A2A48") : Color.Hex("5C5448") }.Make("burst of dust"));

    private static Mesh Cloud(Color color) => ContentStore.Shared($"mesh burst of dust {color}", () => new MeshBuilder(5) { Variation = 0.02f }
        .Paint(color).Blob(default, 0.62f, 0.05f).Blob(new(0.5f, -0.12f, 0.1f), 0.4f, 0.05f).Blob(new(-0.42f, 0.1f, 0.28f), 0.44f, 0.05f).Blob(new(0.05f, 0.42f, -0.2f), 0.4f, 0.05f)
        .Build("burst of dust"));
}
