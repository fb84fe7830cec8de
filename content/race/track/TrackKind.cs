namespace GameContent;

/// <summary>A kind of ground: how it looks, and who gets on with it.</summary>
internal sealed record TrackKind(string Name)
{
    /// <summary>The way that most pieces of the track are long.</summary>
    public const float Length = 36;

    /// <summary>The middle of both lanes.</summary>
    public const float Middle = 1.7f;

    // Finer where the vehicles are.
    private static readonly float[] Rows = [-44, -32, -24, -18, -13, -9, -6, -3.6f, -2, 0.5f, 3, 5.4f, 7.4f, 10, 13.5f, 18, 23, 29, 36, 46];

    private const float Column = 3;
    private const float Foot = -7;

    public required CarTypeEnum[] Best { get; init; }

    /// <summary>One for all, or one for each.</summary>
    public float[] BestHeights { get; init; } = [0];

    public (CarTypeEnum[] Family, float Speed, float Height)[] Others { get; init; } = [];

    /// <summary>Factor of the speed of vehicles that are not named.</summary>
    public float RestSpeed { get; init; } = 0.55f;
    public float RestHeight { get; init; }

    public bool NotFirst { get; init; }

    /// <summary>The way that a piece is long.</summary>
    public float Way { get; init; } = Length;

    /// <summary>Height of the ground at a place along and across a piece of the usual length.</summary>
    public Func<float, float, float> Height { get; init; } = Hills;

    public Func<Vector3, Color> Paint { get; init; } = Landscape.Meadow;
    public Color Cliff { get; init; } = Color.Hex("A9744A");

    /// <summary>What stands on it, in one mesh.</summary>
    public Action<MeshBuilder, TrackKind> Dress { get; init; } = static (_, _) => { };

    /// <summary>The colour of what grows between the track and the camera; none where nothing does.</summary>
    public Color? Tufts { get; init; } = Palette.GrassDark;

    /// <summary>People wait at the roadside.</summary>
    public bool HasFans { get; init; }

    /// <summary>What only some pieces show.</summary>
    public (Func<Mesh> Thing, Vector3 At, float Size)[] Extras { get; init; } = [];

    /// <summary>The height of a water surface.</summary>
    public float? Water { get; init; }

    public Color Dust { get; init; } = Color.Hex("D9C9A8");

    /// <summary>Level along the track, rising behind it.</summary>
    public static float Hills(float x, float z) =>
        Far(z) * (5 + 2.5f * Relief.At(x * 0.08f, z * 0.08f, 31)) + Near(z) * 1.2f * Relief.At(x * 0.1f, z * 0.1f, 32);

    public static float Far(float z) => Maths.Soften((z - 9) / 34);

    public static float Near(float z) => Maths.Soften((-z - 8) / 16);

    /// <summary>1 inside the piece, 0 at both ends. Who sinks does so at its start, but only rises behind its end.</summary>
    public static float Inside(float x) => Maths.Soften(Math.Min(x / 3.2f, (Length - x) / 1.1f));

    /// <summary>Where on this piece is what is there on one of the usual length.</summary>
    public float At(float x) => x * Way / Length;

    /// <summary>So many on a piece of the usual length.</summary>
    public int Count(int usual) => (int)(usual * Way / Length);

    /// <summary>From one thing to the next in a row that ends with the piece.</summary>
    /// <param name="usual">About so far.</param>
    public float Pitch(float usual) => Way / MathF.Round(Way / usual);

    /// <summary>Height of the ground on this piece.</summary>
    public float HeightAt(float x, float z) => Height(x * Length / Way, z);

    public Mesh Ground => Land(Name, 0, Length, Height, Paint, Cliff);

    public static Mesh Land(string name, float from, float to, Func<float, float, float> height, Func<Vector3, Color> paint, Color cliff) =>
        ContentStore.Shared(
            "mesh track " + name,
            () =>
            {
                var mesh = new MeshBuilder(611) { Variation = 0.04f };
                for (var x = from; x < to - 0.1f; x += Column)
                    for (var row = 0; row + 1 < Rows.Length; row++)
                    {
                        var near = Rows[row];
                        var far = Rows[row + 1];
                        var a = At(x, near);
                        var b = At(x, far);
                        var c = At(x + Column, far);
                        var d = At(x + Column, near);
                        if ((row + (int)(x / Column)) % 2 == 0)
                            Face(a, b, c).Triangle(a, c, d);
                        else
                            Face(a, b, d).Triangle(b, c, d);
                    }
                mesh.Paint(cliff);
                foreach (var x in (ReadOnlySpan<float>)[from, to])
                    for (var row = 0; row + 1 < Rows.Length; row++)
                    {
                        var a = At(x, Rows[row]);
                        var b = At(x, Rows[row + 1]);
                        mesh.Face(new Vector3((from + to) / 2, Foot, 0), a, b, b with { Y = Foot }, a with { Y = Foot });
                    }
                return mesh.Build("track " + name);

                Vector3 At(float x, float z) => new(x, height(x, z), z);

                MeshBuilder Face(Vector3 a, Vector3 b, Vector3 c) => mesh.Paint(paint((a + b + c) / 3)).Triangle(a, b, c);
            }
        );

    public Mesh Scenery => ContentStore.Shared($"mesh scenery {Name} {Way}", () =>
    {
        var mesh = new MeshBuilder(612) { Variation = 0.04f };
        // Never empty.
        mesh.Paint(Cliff).Box(new Vector3(Way / 2, Foot, 0), new Vector3(1));
        Dress(mesh, this);
        if (Tufts is { } color)
            AddTufts(mesh, color, Way, HeightAt);
        return mesh.Build("scenery " + Name);
    });

    public static void AddTufts(MeshBuilder mesh, Color color, float length, Func<float, float, float> height)
    {
        var source = new ChanceSource(614);
        if (color == Palette.GrassDark)
            AddMeadow(new GroundPen(mesh, 615), source, length);
        Color[] flowers = [Palette.White, Palette.Yellow, Palette.Pink];
        for (var i = 0; i < length * 2; i++)
        {
            var x = source.Range(1f, length - 1);
            var z = i % 4 == 0 ? source.Range(8.5f, 16f) : -source.Range(4.5f, 20f);
            mesh.Push().Move(x, height(x, z), z).Turn(0, source.Range(0f, 90f), 0).Scale(source.Range(0.7f, 1.3f)).Paint(color);
            foreach (var lean in (ReadOnlySpan<int>)[-28, 0, 28])
                mesh.Push().Turn(0, 0, lean).Cone(Vector3.Zero, 0.1f, 0.5f, 3).Pop();
            if (i % 5 == 0)
                mesh.Paint(flowers[i / 5 % 3]).Blob(new Vector3(0, 0.55f, 0), 0.13f, 0, 0);
            mesh.Pop();
        }
    }

    /// <summary>Between the track and the camera, as far as the ground is level.</summary>
    private static void AddMeadow(GroundPen pen, ChanceSource source, float length)
    {
        for (var x = 2.5f; x < length - 2; x += 2.6f)
        {
            pen.Patch(
                pen.One(Palette.GrassLight, Palette.GrassDark, Lawn.Earth),
                new Vector2(x, -source.Range(4.2f, 8f)),
                source.Range(0.5f, 1.7f),
                source.Range(0, 3)
            );
            if ((int)(x / 2.6f) % 2 == 0)
                AddFlowers(pen, new Vector2(x, -source.Range(5.4f, 7.6f)));
        }
    }

    /// <summary>Small enough for people to stand beside them.</summary>
    public static void AddFlowers(GroundPen pen, Vector2 at)
    {
        pen.Mesh.Push().Move(at.X, 0, at.Y).Scale(0.55f);
        Lawn.AddFlowers(pen, default);
        pen.Mesh.Pop();
    }

    /// <summary>Behind a road, with their faces to it and to the camera.</summary>
    public static Mesh Fans(float length) => ContentStore.Shared($"mesh race fans {length}", () =>
    {
        var mesh = new MeshBuilder(616) { Variation = 0.05f };
        var far = new MeshBuilder();
        var source = new ChanceSource(617);
        for (var x = 3f; x < length - 2; x += source.Range(0, 3) == 0 ? 7 : 1.4f)
        {
            mesh.Push().Move(x, 0, source.Range(8.4f, 9.6f)).Turn(0, source.Range(-25f, 25f), 0).Scale(source.Range(1f, 1.25f));
            Stands.AddFan(mesh, far, source, stands: true);
            mesh.Pop();
        }
        return mesh.Build("race fans");
    });

    /// <summary>Sets things beside the track, at random places that stay the same.</summary>
    /// <param name="count">On a piece of the usual length.</param>
    /// <param name="near">Some of them between the track and the camera: only for what is low.</param>
    public void Scatter(
        MeshBuilder mesh,
        int count,
        Func<int, Mesh> thing,
        float from = 9,
        float to = 34,
        float least = 0.7f,
        float most = 1.2f,
        bool near = false
    )
    {
        var source = new ChanceSource((ulong)(613 + count + Name.Length));
        for (var i = 0; i < Count(count); i++)
        {
            var z = source.Range(from, to);
            if (near && i % 3 == 0)
                z = -source.Range(7.5f, 24f);
            var x = source.Range(2f, Way - 2);
            mesh.Push()
                .Move(x, HeightAt(x, z) - 0.1f, z)
                .Turn(0, source.Range(0f, 360f), 0)
                .Scale(source.Range(least, most))
                .Add(thing(i))
                .Pop();
        }
    }
}
