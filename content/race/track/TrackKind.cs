namespace GameContent;

/// <summary>A kind of ground: its look, and how well each vehicle copes with it.</summary>
internal sealed record TrackKind(string Name)
{
    /// <summary>Length of a track section that isn't stretched, in metres.</summary>
    public const float UsualLength = 36;

    /// <summary>Z coordinate of the line between the two lanes.</summary>
    public const float Middle = 1.7f;

    // Z coordinates of the rows of vertices. They are closer together where the vehicles drive.
    private static readonly float[] Rows = [-44, -32, -24, -18, -13, -9, -6, -3.6f, -2, 0.5f, 3, 5.4f, 7.4f, 10, 13.5f, 18, 23, 29, 36, 46];

    private const float ColumnWidth = 3;
    private const float BottomHeight = -7;

    /// <summary>Vehicles that suit this ground.</summary>
    public required CarTypeEnum[] Best { get; init; }

    /// <summary>
    /// Heights above the ground at which the suitable vehicles drive, in metres: either one value for all of them, or one for each.
    /// </summary>
    public float[] BestHeights { get; init; } = [0];

    /// <summary>Groups of less suitable vehicles, each with a speed factor and the height at which its vehicles drive.</summary>
    public (CarTypeEnum[] Family, float Speed, float Height)[] Others { get; init; } = [];

    /// <summary>Speed factor of vehicles that aren't listed in Best or Others.</summary>
    public float RestSpeed { get; init; } = 0.55f;

    /// <summary>Vehicles that aren't listed in Best or Others drive at this height, in metres.</summary>
    public float RestHeight { get; init; }

    /// <summary>True if a race can't start on this ground.</summary>
    public bool NotFirst { get; init; }

    /// <summary>Length of a track section with this ground, in metres.</summary>
    public float Length { get; init; } = UsualLength;

    /// <summary>
    /// Returns the height of the ground at a point. The arguments are the point's distance along the track and its distance across the
    /// track, in metres. They assume that the track section has the usual length.
    /// </summary>
    public Func<float, float, float> Height { get; init; } = Hills;

    public Func<Vector3, Color> Paint { get; init; } = Landscape.Meadow;
    public Color Cliff { get; init; } = Color.Hex("A9744A");

    /// <summary>
    /// Adds the things on and beside the track to the given mesh. Where vehicles sink, nothing high may stand between the track and the
    /// camera, because it would hide a beaten vehicle on the result screen.
    /// </summary>
    public Action<MeshBuilder, TrackKind> Dress { get; init; } = static (_, _) => { };

    /// <summary>Colour of the plants between the track and the camera; null where nothing grows.</summary>
    public Color? Tufts { get; init; } = Palette.GrassDark;

    /// <summary>True if people wait at the roadside.</summary>
    public bool HasFans { get; init; }

    /// <summary>Things that appear only on some track sections with this ground.</summary>
    public (Func<Mesh> Thing, Vector3 At, float Size)[] Extras { get; init; } = [];

    /// <summary>Height of the water's surface; null on land.</summary>
    public float? Water { get; init; }

    public Color Dust { get; init; } = Color.Hex("D9C9A8");

    /// <summary>The usual height of the ground: level along the track, with hills behind it.</summary>
    public static float Hills(float x, float z) =>
        Far(z) * (5 + 2.5f * Relief.At(x * 0.08f, z * 0.08f, 31)) + Near(z) * 1.2f * Relief.At(x * 0.1f, z * 0.1f, 32);

    public static float Far(float z) => Maths.Soften((z - 9) / 34);

    public static float Near(float z) => Maths.Soften((-z - 8) / 16);

    /// <summary>Returns 1 inside a track section and 0 at both ends, with soft transitions.</summary>
    public static float Inside(float x) => Maths.Soften(Math.Min(x / 3.2f, (UsualLength - x) / 1.1f));

    /// <summary>Converts a distance along a track section of the usual length to the length of this section.</summary>
    public float At(float x) => x * Length / UsualLength;

    /// <summary>
    /// Returns how many things to place on this track section if a section of the usual length has the given number of them.
    /// </summary>
    public int Count(int usual) => (int)(usual * Length / UsualLength);

    /// <summary>Spacing for a row of things that ends exactly at the end of the track section.</summary>
    /// <param name="usual">Approximate spacing in metres.</param>
    public float Spacing(float usual) => Length / MathF.Round(Length / usual);

    public float HeightAt(float x, float z) => Height(x * UsualLength / Length, z);

    public Mesh Ground => Land(Name, 0, UsualLength, Height, Paint, Cliff);

    public static Mesh Land(string name, float from, float to, Func<float, float, float> height, Func<Vector3, Color> paint, Color cliff) =>
        ContentStore.Shared(
            "mesh track " + name,
            () =>
            {
                var mesh = new MeshBuilder(611) { Variation = 0.04f };
                for (var x = from; x < to - 0.1f; x += ColumnWidth)
                    for (var row = 0; row + 1 < Rows.Length; row++)
                    {
                        var near = Rows[row];
                        var far = Rows[row + 1];
                        var a = At(x, near);
                        var b = At(x, far);
                        var c = At(x + ColumnWidth, far);
                        var d = At(x + ColumnWidth, near);
                        if ((row + (int)(x / ColumnWidth)) % 2 == 0)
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
                        mesh.Face(
                            new Vector3((from + to) / 2, BottomHeight, 0),
                            a,
                            b,
                            b with { Y = BottomHeight },
                            a with { Y = BottomHeight }
                        );
                    }
                return mesh.Build("track " + name);

                Vector3 At(float x, float z) => new(x, height(x, z), z);

                MeshBuilder Face(Vector3 a, Vector3 b, Vector3 c) => mesh.Paint(paint((a + b + c) / 3)).Triangle(a, b, c);
            }
        );

    public Mesh Scenery => ContentStore.Shared($"mesh scenery {Name} {Length}", () =>
    {
        var mesh = new MeshBuilder(612) { Variation = 0.04f };
        // A hidden box, because a mesh must not be empty.
        mesh.Paint(Cliff).Box(new Vector3(Length / 2, BottomHeight, 0), new Vector3(1));
        Dress(mesh, this);
        if (Tufts is { } color)
            AddTufts(mesh, color, Length, HeightAt);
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

    /// <summary>Patches of grass and flowers between the track and the camera, where the ground is level.</summary>
    private static void AddMeadow(GroundPen pen, ChanceSource source, float length)
    {
        for (var x = 2.5f; x < length - 2; x += 2.6f)
        {
            pen.Patch(
                pen.OneOf(Palette.GrassLight, Palette.GrassDark, Lawn.Earth),
                new Vector2(x, -source.Range(4.2f, 8f)),
                source.Range(0.5f, 1.7f),
                source.Range(0, 3)
            );
            if ((int)(x / 2.6f) % 2 == 0)
                AddFlowers(pen, new Vector2(x, -source.Range(5.4f, 7.6f)));
        }
    }

    /// <summary>Adds flowers. They are small, because people beside larger ones would look tiny.</summary>
    public static void AddFlowers(GroundPen pen, Vector2 at)
    {
        pen.Mesh.Push().Move(at.X, 0, at.Y).Scale(0.55f);
        Lawn.AddFlowers(pen, default);
        pen.Mesh.Pop();
    }

    /// <summary>Spectators behind the road. They face the road and the camera.</summary>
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

    /// <summary>Places things beside the track. The places are random but always the same.</summary>
    /// <param name="count">Number of things on a track section of the usual length.</param>
    /// <param name="near">True to put some of them between the track and the camera. Only for low things.</param>
    public void Scatter(
        MeshBuilder mesh,
        int count,
        Func<int, Mesh> thing,
        float from = 9,
        float to = 34,
        float minSize = 0.7f,
        float maxSize = 1.2f,
        bool near = false
    )
    {
        var source = new ChanceSource((ulong)(613 + count + Name.Length));
        for (var i = 0; i < Count(count); i++)
        {
            var z = source.Range(from, to);
            if (near && i % 3 == 0)
                z = -source.Range(7.5f, 24f);
            var x = source.Range(2f, Length - 2);
            mesh.Push()
                .Move(x, HeightAt(x, z) - 0.1f, z)
                .Turn(0, source.Range(0f, 360f), 0)
                .Scale(source.Range(minSize, maxSize))
                .Add(thing(i))
                .Pop();
        }
    }
}
