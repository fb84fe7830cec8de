namespace GameContent;

/// <summary>
/// Open water beside a way, with beaches and small islands: a wide bright plane, where the way itself is full of things. It is
/// only seen. Nobody comes so far aside, and the solid ground is as if it were not there.
/// </summary>
/// <param name="from">Where it begins, along the way.</param>
/// <param name="to">Where it ends.</param>
/// <param name="near">Metres from the middle of the way to its shore, along the way.</param>
internal sealed class Lakes(float from, float to, Func<float, float> near)
{
    /// <summary>Lower than the ground beside a way.</summary>
    private const float Level = -0.7f;

    private const float Far = 132;
    private const float Cell = 10;

    /// <summary>Metres of sand.</summary>
    private const float Sand = 4.5f;

    /// <summary>Metres in which the ground comes down to it.</summary>
    private const float Bank = 7;

    private const float Depth = 3;

    /// <summary>From one island to the next, along the way.</summary>
    private const float IslandPitch = 92;

    /// <summary>The water of a lake is as pale as that of a sea at this share of the distance from the shore.</summary>
    private const float Shallow = 0.85f;

    /// <summary>In a frost they are seen to be of ice.</summary>
    public bool IsFrozen { get; init; }

    /// <summary>Of a shore: open water where the way begins, then bays between the quarters of a town.</summary>
    public static float BeforeTown(float z) =>
        42 + (z < 150 ? 0 : 61 * Maths.Soften(Maths.Clamp01(1.4f * MathF.Cos((z - 215) * MathF.Tau / 175))));

    /// <summary>Metres to the next land; less than 0 on it.</summary>
    public float ShoreAt(float x, float z)
    {
        var aside = Math.Abs(x);
        var shore =
            Math.Min(Math.Min(aside - near(z), Far - aside), Math.Min(z - from, to - z)) + 4 * (Relief.At(x * 0.045f, z * 0.045f, 61) - 1);
        var island = MathF.Round((z - from) / IslandPitch);
        var (sin, cos) = MathF.SinCos(island * 2.4f + Math.Sign(x));
        var middle = new Vector2(92 + 14 * sin, from + island * IslandPitch + 16 * cos);
        return Math.Min(shore, Vector2.Distance(middle, new Vector2(aside, z)) - 9 - 3 * sin);
    }

    /// <summary>Height of the ground there, which has that height without it.</summary>
    public float Bed(float x, float z, float height)
    {
        var shore = ShoreAt(x, z);
        return shore < 0 ? Maths.Lerp(height, Level, Maths.Soften(Maths.Clamp01(1 + shore / Bank))) : Level - Math.Min(shore * 0.4f, Depth);
    }

    public bool IsSand(Vector3 at) => ShoreAt(at.X, at.Z) > -Sand;

    /// <summary>Trees grow there.</summary>
    public bool IsDry(float x, float z) => ShoreAt(x, z) < -Sand;

    /// <param name="name">Of the place.</param>
    public void Build(SceneBuilder s, SceneObject scenery, string name) =>
        s.Put("Lakes", s.Shared($"mesh {name} lakes", Surface), IsFrozen ? Paints.Ice : Paints.Lake, scenery, new Vector3(0, Level, 0))
            .WithoutShadow();

    private Mesh Surface()
    {
        var mesh = new MeshBuilder(62) { Variation = 0.03f };
        for (var z = from; z < to; z += Cell)
            for (var x = -Far; x < Far; x += Cell)
            {
                var a = new Vector3(x, 0, z);
                var b = new Vector3(x, 0, z + Cell);
                var c = new Vector3(x + Cell, 0, z + Cell);
                var d = new Vector3(x + Cell, 0, z);
                if (Math.Max(Math.Max(Shore(a), Shore(b)), Math.Max(Shore(c), Shore(d))) < 0)
                    continue;
                Face(mesh, a, b, c);
                Face(mesh, a, c, d);
            }
        return mesh.Build("lakes");
    }

    private float Shore(Vector3 at) => ShoreAt(at.X, at.Z);

    private void Face(MeshBuilder mesh, Vector3 a, Vector3 b, Vector3 c)
    {
        mesh.TextureMap = at => new Vector2(Maths.Clamp01(1 - Shore(at) / 6), 0);
        mesh.Paint(SeaSurface.ColorAt((a + b + c) / 3, Shallow * (Shore(a) + Shore(b) + Shore(c)) / 3)).Triangle(a, b, c);
    }
}
