namespace GameContent;

/// <summary>Grandstands under striped awnings, full of people who jump for joy. The people face -z.</summary>
internal static class Stands
{
    public const float Length = 22;
    public const float Depth = 8.5f;

    private const int Rows = 6;
    private const float SeatSpacing = 0.98f;
    private const float RowDepth = 1.15f;
    private const float RowRise = 0.75f;
    private const float FirstRowHeight = 1.3f;
    private const float RoofHeight = FirstRowHeight + Rows * RowRise + 2.6f;

    /// <summary>Colours of the awnings. The grandstands use them in turn.</summary>
    public static readonly Color[] Cloths = [Palette.RailRed, Palette.SteelBlue];

    private static readonly Color[] Shirts =
        [Palette.RailRed, Palette.Yellow, Palette.Cyan, Palette.White, Palette.Pink, Palette.SteelBlue, Palette.Green, Palette.ConeOrange];

    private static readonly Color[] Skins = [Color.Hex("F2B98A"), Color.Hex("B87848"), Color.Hex("FFD2AC")];
    private static readonly Color Trousers = Color.Hex("34508C");
    private static readonly Color[] Hair = [Palette.Wood, Palette.Yellow, Palette.Dark, Palette.WoodLight];

    /// <param name="solid">Whether vehicles collide with the stand.</param>
    /// <param name="isClosed">
    /// Whether the stand is solid up to the roof. Otherwise a vehicle could be thrown in among the people.
    /// </param>
    /// <param name="cloths">Colours of the awnings, in turn.</param>
    /// <param name="isDim">Whether it is night and no lamp lights the stand.</param>
    /// <param name="hasFaces">Draws whole people with faces, for stands that the camera comes close to.</param>
    public static SceneObject Put(
        SceneBuilder s,
        SceneObject parent,
        Vector3 at,
        float turn,
        int kind = 0,
        bool solid = true,
        bool isClosed = false,
        Color[]? cloths = null,
        Material? people = null,
        bool hasFaces = false,
        bool isDim = false
    )
    {
        cloths ??= Cloths;
        var stand = s.Put("Stand", Seats(cloths[kind & 1]), isDim ? Paints.Land : Paints.Matte, parent, at, new Vector3(0, turn, 0));
        s.Put("People", People(kind & 1, hasFaces), people ?? (isDim ? Paints.NightCrowd : Paints.Crowd), stand).WithoutShadow();
        if (!solid)
            return stand;
        var height = isClosed ? RoofHeight : 4;
        stand.AddSolid(new Vector3(0, height / 2, Depth / 2), new Vector3(Length, height, Depth));
        return stand;
    }

    /// <summary>Two rows of grandstands, left and right of a target. They are not solid.</summary>
    /// <param name="hasFaces">Draws faces on the left, where a vehicle lands close to the people.</param>
    public static void Frame(
        SceneBuilder s,
        SceneObject goal,
        float sideways,
        float from,
        int count,
        Color[]? cloths = null,
        bool hasFaces = false,
        bool isDim = false
    )
    {
        for (var i = 0; i < count; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                Put(
                    s,
                    goal,
                    new Vector3(side * sideways, 0, from + i * (Length + 3)),
                    side * 90,
                    i + (side + 1) / 2,
                    solid: false,
                    cloths: cloths,
                    hasFaces: hasFaces && side < 0,
                    isDim: isDim
                );
    }

    private static Mesh Seats(Color cloth) => ContentStore.Shared($"mesh stand {cloth}", () =>
    {
        var stand = new MeshBuilder(211) { Variation = 0.04f }.Build($"stand {cloth}", mesh =>
        {
            for (var row = 0; row < Rows; row++)
            {
                var top = FirstRowHeight + row * RowRise;
                mesh.Paint(row % 2 == 0 ? Palette.Steel : Color.Hex("C3C8D6"));
                mesh.Box(new Vector3(0, top / 2, 0.6f + row * RowDepth + RowDepth / 2), new Vector3(Length, top, RowDepth));
            }
            mesh.Paint(Palette.SteelBlue);
            foreach (var x in (ReadOnlySpan<float>)[-Length / 2 + 0.4f, 0, Length / 2 - 0.4f])
            {
                mesh.Box(new Vector3(x, RoofHeight / 2, Depth - 0.4f), new Vector3(0.34f, RoofHeight, 0.34f), 0.05f);
                mesh.Beam(new Vector3(x, RoofHeight - 0.1f, Depth - 0.4f), new Vector3(x, RoofHeight - 1.3f, 1.4f), 0.22f);
            }
            // The rail of the first row has the colours of the awning.
            const int fields = 11;
            const float width = Length / fields;
            for (var i = 0; i < fields; i++)
            {
                var x = (i - (fields - 1) / 2f) * width;
                mesh.Paint(i % 2 == 0 ? cloth : Palette.White);
                var high = new Vector3(x, RoofHeight + 0.1f, Depth + 0.1f);
                var low = new Vector3(x, RoofHeight - 1.15f, 0.9f);
                if (mesh.Coarse)
                {
                    var side = new Vector3(width / 2, 0, 0);
                    mesh.Face(Vector3.Zero, high - side, high + side, low + side, low - side);
                    mesh.Front(new Vector3(x, RoofHeight - 1.5f, 0.81f), width, 0.7f);
                    mesh.Front(new Vector3(x, 1.15f, 0.32f), width, 1.7f);
                    continue;
                }
                mesh.Beam(high, low, width, 0.14f);
                mesh.Box(new Vector3(x, RoofHeight - 1.5f, 0.86f), new Vector3(width, 0.7f, 0.1f));
                mesh.Box(new Vector3(x, 1.15f, 0.42f), new Vector3(width, 1.7f, 0.2f));
            }
        });
        stand.FarFrom = 70;
        return stand;
    });

    private static Mesh People(int kind, bool hasFaces) => ContentStore.Shared($"mesh people {kind} {hasFaces}", () =>
    {
        var mesh = new MeshBuilder((ulong)(221 + kind)) { Variation = 0.05f, Unseen = -Vector3.UnitY };
        var far = new MeshBuilder((ulong)(221 + kind)) { Variation = 0.05f, Unseen = -Vector3.UnitY };
        var source = new ChanceSource((ulong)(231 + kind));
        for (var row = 0; row < Rows; row++)
        {
            for (var x = -Length / 2 + 0.7f; x < Length / 2 - 0.5f; x += SeatSpacing)
            {
                // Leaves a few seats empty.
                if (source.Range(0, 12) == 0)
                    continue;
                mesh.Push()
                    .Move(x + source.Range(-0.12f, 0.12f), FirstRowHeight + row * RowRise - 0.05f, 0.6f + row * RowDepth + 0.45f)
                    .Scale(source.Range(0.9f, 1.1f));
                far.Place = mesh.Place;
                AddFan(mesh, far, source, stands: hasFaces);
                mesh.Pop();
            }
        }
        var people = mesh.Build($"people {kind}", far);
        people.FarFrom = 50;
        people.IsFarWhenPlain = true;
        return people;
    });

    /// <summary>Adds one person to the detailed mesh and to the simple one, which is drawn from far away.</summary>
    /// <param name="stands">Whether to draw the person standing, with the whole body. For people close to the course.</param>
    public static void AddFan(MeshBuilder mesh, MeshBuilder far, ChanceSource source, bool stands = false)
    {
        var nature = new Vector2(source.Range(0f, 1f), 0);
        mesh.TextureMap = far.TextureMap = _ => nature;
        var shirt = Shirts[source.Range(0, Shirts.Length)];
        var skin = Skins[source.Range(0, Skins.Length)];
        var hair = Hair[source.Range(0, Hair.Length)];
        // The body of a distant person is a blunt cone. A pointed one would look like a pencil.
        far.Paint(shirt).Cone(new Vector3(0, 0.35f, 0), 0.46f, 1.1f, 3);
        far.Paint(skin).Cylinder(new Vector3(0, 0.98f, 0), 0, 0.6f, 3, 0.32f, closed: false);
        far.Paint(hair).Cone(new Vector3(0, 1.58f, 0), 0.32f, 0.16f, 3);
        if (stands)
        {
            AddStanding(mesh, shirt, skin, hair);
            return;
        }
        AddPerson(mesh, shirt, skin, hair);
        nature.Y = 1;
        AddArms(mesh, skin);
    }

    /// <summary>A whole person with a face, both arms up.</summary>
    private static void AddStanding(MeshBuilder mesh, Color shirt, Color skin, Color hair)
    {
        mesh.Paint(shirt).Box(new Vector3(0, 0.98f, 0), new Vector3(0.5f, 0.56f, 0.3f));
        mesh.Paint(skin).Box(new Vector3(0, 1.46f, 0), new Vector3(0.36f, 0.36f, 0.34f));
        mesh.Paint(hair).Box(new Vector3(0, 1.62f, 0.05f), new Vector3(0.42f, 0.2f, 0.38f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Trousers).Box(new Vector3(side * 0.13f, 0.35f, 0), new Vector3(0.2f, 0.7f, 0.24f));
            mesh.Paint(Palette.Dark).Front(new Vector3(side * 0.085f, 1.45f, -0.18f), 0.06f, 0.1f);
            var shoulder = new Vector3(side * 0.27f, 1.16f, 0);
            var elbow = new Vector3(side * 0.46f, 1.44f, 0);
            mesh.Paint(shirt).Rod(shoulder, elbow, 0.09f, 3);
            mesh.Paint(skin).Rod(elbow, new Vector3(side * 0.42f, 1.86f, -0.04f), 0.075f, 3);
        }
    }

    /// <summary>
    /// A person from the hips up. The row in front hides the rest. There are thousands of them, so each uses few
    /// polygons.
    /// </summary>
    public static void AddPerson(MeshBuilder mesh, Color shirt, Color skin, Color hair)
    {
        mesh.Paint(shirt).Box(new Vector3(0, 0.75f, 0), new Vector3(0.5f, 0.75f, 0.32f));
        mesh.Paint(skin).Cylinder(new Vector3(0, 1.12f, 0), 0.2f, 0.36f, 5, closed: false);
        mesh.Paint(hair).Box(new Vector3(0, 1.52f, 0.02f), new Vector3(0.36f, 0.12f, 0.36f));
    }

    /// <summary>Adds two raised arms.</summary>
    public static void AddArms(MeshBuilder mesh, Color skin)
    {
        mesh.Paint(skin);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Cylinder(new Vector3(side * 0.34f, 0.95f, 0), 0.09f, 0.8f, 3, 0.07f, closed: false);
    }
}
