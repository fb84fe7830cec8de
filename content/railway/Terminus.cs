/*
 * Builds the railway's landmark from separate wall, clock and roof pieces, and from a pair of
 * towers that serves as its stand. Front hands AddPieces and Towers to a Landmark. AddPieces
 * places its pieces through the local Put, which asks ContentStore for each mesh by name. Wall,
 * Window and Clock only draw, around the piece's own origin, with the front towards negative Z.
 */
namespace GameContent;

/// <summary>The railway's target: the front of a terminus with a great clock.</summary>
internal static class Terminus
{
    private const float Block = 2.45f;

    private static readonly Color Brick = Color.Hex("C9573C");
    private static readonly Color BrickLight = Color.Hex("DD7350");
    private static readonly Color Stone = Color.Hex("FBEBC8");
    private static readonly Color Copper = Color.Hex("2E9C86");

    public static Landmark Front => new(AddPieces)
    {
        Shout = "arrived",
        TrueWithin = 100,
        StandGrows = true,
        IsWholeUntilHit = true,
        Stand = ContentStore.Shared("mesh terminus towers", Towers),
        Sound = ClipType.wallBricks1,
        Inside = static place => EffectLooks.Dust(place, 40),
    };

    /// <summary>
    /// The grid's origin is the clock's centre. The length test leaves out the nine middle cells,
    /// since even a diagonal neighbour is only 1.41 away. The sum test narrows the gable: row 2
    /// keeps columns -2 to 2, while row 1 still reaches 3.
    /// </summary>
    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        // The wall around the clock, up to the gable.
        for (var row = -3; row <= 2; row++)
            for (var i = -3; i <= 3; i++)
                if (new Vector2(i, row) is { } at && at.Length() > 1.5f && Math.Abs(i) + Math.Max(row, 0) <= 4)
                    Put(
                        new Vector3(i * Block, row * Block, 0),
                        row == -3 || row == -2 ? "window"
                            : (i + row) % 2 == 0 ? "brick"
                            : "light brick",
                        row < -1 ? Window
                            : (i + row) % 2 == 0 ? Wall(Brick)
                            : Wall(BrickLight)
                    );
        Put(new(0, 0, -0.3f), "clock", Clock);
        // Half a tilted slab spans 5 * cos 32° = 4.24, so with centres 4.3 from the middle the two
        // meet at the ridge. Change length, angle and offset together.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            Put(
                new(side * 4.3f, 6.7f, 0),
                $"roof {side}",
                mesh =>
                    mesh.Push()
                        .Turn(0, 0, side * -32)
                        .Paint(Copper)
                        .Box(default, new(10, 0.8f, 3), 0.15f)
                        .Paint(Stone)
                        .Box(new(0, -0.6f, -0.2f), new(9.6f, 0.45f, 2.7f), 0.08f)
                        .Pop()
            );

        // The name identifies the shared mesh, so equal names need equal shapes. The tests for
        // name and shape above must therefore agree, and the mirrored roof slabs carry their side
        // in the name.
        void Put(Vector3 at, string name, Action<MeshBuilder> make) =>
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    "mesh terminus " + name,
                    () => new MeshBuilder(851) { Variation = 0.03f }.Build("terminus " + name, make)
                ),
                at
            );
    }

    private static Action<MeshBuilder> Wall(Color color) =>
        mesh =>
            mesh.Paint(color)
                .Box(default, new(Block * 0.99f, Block * 0.99f, 1.6f), 0.08f)
                .Paint(Stone)
                .Box(new(0, 0, -0.72f), new(Block, 0.16f, 0.3f));

    private static void Window(MeshBuilder mesh) =>
        mesh.Paint(Brick)
            .Box(default, new(Block * 0.99f, Block * 0.99f, 1.6f), 0.08f)
            .Paint(Stone)
            .Box(new(0, 0, -0.78f), new(1.75f, 2.2f, 0.2f), 0.1f)
            .Paint(Color.Hex("FFD98A"))
            .Box(new(0, 0, -0.86f), new(1.35f, 1.8f, 0.2f), 0.08f)
            .Paint(Palette.Dark)
            .Box(new(0, 0, -0.95f), new(0.12f, 1.8f, 0.1f))
            .Box(new(0, 0.2f, -0.95f), new(1.35f, 0.12f, 0.1f));

    /// <summary>The clock shows two minutes to twelve.</summary>
    private static void Clock(MeshBuilder mesh)
    {
        const float radius = 3.7f;
        // The turn lays the cylinders' upright axis along Z, so that their upper end becomes the
        // dial's front.
        mesh.Push()
            .Turn(-90, 0, 0)
            .Paint(Palette.Gold)
            .Cylinder(new(0, -0.8f, 0), radius + 0.5f, 1.7f, 24)
            .Paint(Palette.White)
            .Cylinder(new(0, 0.85f, 0), radius, 0.2f, 24)
            .Pop();
        mesh.Paint(Palette.Navy);
        for (var i = 0; i < 12; i++)
            mesh.Push()
                .Turn(0, 0, i * 30)
                .Box(new(0, radius - 0.65f, -1.1f), new(i % 3 == 0 ? 0.5f : 0.26f, i % 3 == 0 ? 0.95f : 0.6f, 0.12f))
                .Pop();
        // A minute is 6 degrees, so 12 degrees against the clock is two minutes. Z decreases from
        // hand to hand to hub, which keeps each in front of the last.
        mesh.Push()
            .Turn(0, 0, 12)
            .Box(new(0, 1.2f, -1.2f), new(0.3f, 2.9f, 0.12f), 0.05f)
            .Pop()
            .Push()
            .Turn(0, 0, -4)
            .Box(new(0, 0.8f, -1.28f), new(0.46f, 2, 0.12f), 0.05f)
            .Pop();
        mesh.Paint(Palette.RailRed).Blob(new(0, 0, -1.3f), 0.36f, 0, 1);
    }

    /// <summary>
    /// Heights start at the towers' foot, whereas AddPieces counts from the clock, with the wall's
    /// lower edge at -3.5 * 2.45 = -8.575.
    /// </summary>
    private static Mesh Towers()
    {
        var mesh = new MeshBuilder(852) { Variation = 0.03f };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var x = side * 11.4f;
            mesh.Paint(Brick)
                .Box(new(x, 9.5f, 0.4f), new(4, 19, 4), 0.15f)
                .Paint(Copper)
                .Cone(new(x, 19.6f, 0.4f), 3.1f, 5, 4)
                .Paint(Stone);
            for (var i = 0; i < 4; i++)
                mesh.Box(new(x, 2.4f + i * 5.6f, 0.4f), new(4.4f, 0.5f, 4.4f), 0.1f);
            mesh.Paint(Color.Hex("FFD98A"));
            // Starting 2.8 above the lowest band, half the step of 5.6, puts each window midway
            // between two bands.
            for (var i = 0; i < 3; i++)
                mesh.Box(new(x, 5.2f + i * 5.6f, -1.6f), new(1.4f, 2.6f, 0.2f), 0.1f);
        }
        return mesh.Build("terminus towers");
    }
}
