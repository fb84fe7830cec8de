namespace GameContent;

/// <summary>Builds the targets of the slingshot: wooden towers with cars on their floors, walls of boards, and containers.</summary>
internal sealed class ParkedTargets(SceneBuilder s, SceneObject parent)
{
    public const float FloorHeight = 4.3f;
    private const float FloorWidth = 7.4f;
    private const float BeamThickness = 0.42f;

    /// <summary>The look of all parked cars. No thrown car looks like this.</summary>
    public static CarShape Car { get; } =
        CarShapes.Pixie with
        {
            Name = "parked",
            Paint = Color.Hex("2F6BEA"),
            Accent = Palette.White,
            Hub = Palette.White,
        };

    private static PhysicsMaterial2D Rough =>
        ContentStore.Shared("rough wood", static () => DataAsset.Create<PhysicsMaterial2D>(static m => m.Friction = 0.8f));

    private static Mesh Wood(float width, float height) => ContentStore.Shared($"mesh side wood {width} {height}", () =>
    {
        var mesh = new MeshBuilder(451) { Variation = 0.06f };
        if (IsPost(width, height))
            return Trestle(mesh, width, height);
        mesh.Paint(height > width ? Palette.Wood : Palette.WoodLight).Box(Vector3.Zero, new Vector3(width, height, 2.4f), 0.07f);
        mesh.Paint(Palette.Wood);
        var along = width > height;
        for (var i = -1; i <= 1; i += 2)
            mesh.Box(
                along ? new(i * (width / 2 - 0.35f), 0, -1.2f) : new(0, i * (height / 2 - 0.35f), -1.2f),
                new(0.16f, 0.16f, 0.1f),
                0.03f
            );
        return mesh.Build("side wood");
    });

    private static bool IsPost(float width, float height) => height > 3 * width;

    /// <summary>Adds two slim posts. The car behind them can be seen between them.</summary>
    private static Mesh Trestle(MeshBuilder mesh, float width, float height)
    {
        const float postOffset = 1.12f;
        var slim = width * 0.6f;
        foreach (var z in (ReadOnlySpan<float>)[-postOffset, postOffset])
        {
            mesh.Paint(Palette.White).Box(new(0, 0, z), new(width, height, slim), 0.05f).Paint(Palette.RailRed);
            for (var y = -0.375f; y < 0.5f; y += 0.5f)
                mesh.Box(new(0, y * height, z), new(width + 0.04f, height / 4, slim + 0.04f), 0.05f);
        }
        return mesh.Build("trestle");
    }

    private SceneObject AddWood(Vector2 at, Vector2 size)
    {
        var beam = s.Put("Wood", Wood(size.X, size.Y), Paints.Matte, parent, new Vector3(at, 0));
        var shape = beam.Add<BoxCollider2D>();
        shape.Size = size;
        shape.Material = Rough;
        var body = beam.Add<Body2D>();
        body.Mass = size.X * size.Y * 7;
        body.Interpolation = Interpolation.Interpolate;
        SmashOnHit.Add(beam, Palette.WoodLight, ClipType.woodBreak1, ClipType.woodBreak2);
        if (IsPost(size.X, size.Y))
            beam.Add<Splintering>();
        return beam;
    }

    /// <summary>A wall of boards that doesn't move until the first car hits it.</summary>
    public void AddShield(float x, float height)
    {
        for (var y = 0f; y + 1.1f <= height; y += 1.1f)
        {
            var board = AddWood(new Vector2(x, y + 0.55f), new Vector2(0.5f, 1.08f));
            board.Get<Body2D>()!.Kinematic = true;
            var wood = board.Add<WoodenContsruction2D>();
            wood.carVelocityTrigger = 1.5f;
            wood.woodVelocityTrigger = 0.8f;
        }
    }

    /// <param name="cars">Numbers of the floors with a car on them; the ground is 0.</param>
    public void AddTower(float x, int floors, params ReadOnlySpan<int> cars)
    {
        foreach (var floor in cars)
            AddCar(new Vector2(x, floor * FloorHeight + (floor > 0 ? 0.02f : 0)));
        for (var floor = 0; floor < floors; floor++)
        {
            var foot = floor * FloorHeight;
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                AddWood(
                    new Vector2(x + side * (FloorWidth / 2 - 0.4f), foot + (FloorHeight - BeamThickness) / 2),
                    new Vector2(BeamThickness, FloorHeight - BeamThickness)
                );
            AddWood(new Vector2(x, foot + FloorHeight - BeamThickness / 2), new Vector2(FloorWidth, BeamThickness));
        }
    }

    public void AddContainer(Vector2 at, int kind)
    {
        var container = s.Object("Container", parent, new Vector3(at + new Vector2(0, 1.4f), 0));
        s.Put("Look", SiteThings.Container(kind), Paints.Matte, container, new Vector3(0, -1.4f, 0), new Vector3(0, 90, 0));
        container.Add<BoxCollider2D>().Size = new Vector2(6.2f, 2.7f);
        var body = container.Add<Body2D>();
        body.Mass = 40;
        body.Interpolation = Interpolation.Interpolate;
        container.Add<SceneContainer2D>();
    }

    public void AddCar(Vector2 at) => SideCar.BuildParked(s, Car, parent, at);
}
