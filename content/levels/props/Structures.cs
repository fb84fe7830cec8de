namespace GameContent;

/// <summary>Towers and walls of blocks. A vehicle breaks through at the bottom, and the blocks above come down.</summary>
internal sealed class Structures
{
    private const float Block = 1.5f;
    private const float BlockMass = 24;

    /// <summary>A vehicle faster than this makes the blocks that it hits disappear instead of pushing them, in metres per second.</summary>
    private const float CuttingSpeed = 44;

    private readonly SceneBuilder _scene;
    private readonly SceneObject _group;
    private readonly List<ShutterPart> _parts = [];

    private Structures(SceneBuilder scene, SceneObject parent)
    {
        _scene = scene;
        _group = scene.Object("Structures", parent);
        _group.Add<ClearView>().bySize = true;
    }

    /// <param name="towers">Middle and number of storeys of each tower.</param>
    /// <param name="walls">Middle and width in blocks of each wall. Walls are low, so that the target is visible above
    /// them.</param>
    public static void Build(
        SceneBuilder s,
        SceneObject parent,
        (float X, float Z, int Storeys)[] towers,
        (float X, float Z, int Wide)[] walls
    )
    {
        var structures = new Structures(s, parent);
        foreach (var (x, z, storeys) in towers)
            structures.AddBlocks(new Vector3(x, 0, z), 3, 3, storeys);
        foreach (var (x, z, wide) in walls)
            structures.AddBlocks(new Vector3(x, 0, z), wide, 1, 2);
        var config = structures._group.Add<ShutterPartsConfig>();
        config.hardDisableMinSpeed = CuttingSpeed;
        config.sceneShutterParts = [.. structures._parts];
        AddCounter(config);
    }

    private void AddBlocks(Vector3 at, int wide, int deep, int storeys)
    {
        var first = _parts.Count;
        var floor = wide * deep;
        for (var i = 0; i < storeys * floor; i++)
        {
            var storey = i / floor;
            var x = i % wide;
            var z = i / wide % deep;
            var place = at + new Vector3(x - (wide - 1) / 2f, storey + 0.5f, z - (deep - 1) / 2f) * Block;
            // In a wall the colours alternate from column to column, in a tower from storey to storey.
            var kind = (deep == 1 ? x : storey) & 1;
            var part = AddBlock(place, storey == storeys - 1 ? Roof(kind) : Wall(kind));
            part.isGrounded = storey == 0;
            if (storey > 0)
                part.connectedShutterParts.Add(new() { shutterPart = _parts[first + i - floor] });
            _parts.Add(part);
        }
    }

    /// <summary>Adds the display that shows how much of the structure is destroyed, below the other displays.</summary>
    private static void AddCounter(ShutterPartsConfig config)
    {
        var canvas = Ui.Canvas("Canvas-Structure");
        var pill = Ui.Box(canvas, "Structure", Place.TopLeft(45, 347, 470, 68), ScreenLook.Pill).Object;
        var title = ScreenLook.Text(pill, "Title", Place.Fill(new Padding(26, 145, 6, 6)), "destroyed", 36);
        title.Alignment = Alignment.MiddleLeft;
        config.completionText = ScreenLook.Text(pill, "Share", Place.Fill(new Padding(325, 22, 6, 6)), "", 40);
        config.completionText.Alignment = Alignment.MiddleRight;
        config.completionText.Color = ScreenLook.Sun;
        ScreenLook.Appear(pill).hideImmediatelyAtAwake = true;
        var counter = pill.Add<DamageCounter>();
        counter.structure = config;
        counter.element = pill.Add<CommonBoardElement>();
    }

    private ShutterPart AddBlock(Vector3 at, Mesh mesh)
    {
        var block = _scene.Put($"Block{_parts.Count}", mesh, Paints.Matte, _group, at);
        block.Add<BoxCollider>().Size = new Vector3(Block * 0.98f);
        var body = block.Add<Body>();
        body.Kinematic = true;
        body.Mass = BlockMass;
        body.Interpolation = Interpolation.Interpolate;
        var part = block.Add<ShutterPart>();
        // Show the block again in the next run.
        part.permanentDisable = false;
        part.showTriggerEnterParticles = true;
        part.triggerEnterParticles = ParticleController.Type.explosionWall;
        return part;
    }

    private static Mesh Wall(int kind) => ContentStore.Shared($"tower wall {kind}", () =>
        new MeshBuilder((ulong)(40 + kind)) { Variation = 0.04f }.Build($"tower wall {kind}", mesh =>
        {
            mesh.Paint(ColorOf(kind)).Box(Vector3.Zero, new Vector3(Block * 0.99f));
            AddWindows(mesh, 0.3f);
        }));

    private static Mesh Roof(int kind) => ContentStore.Shared($"tower roof {kind}", () =>
        new MeshBuilder(42) { Variation = 0.04f }.Build($"tower roof {kind}", mesh =>
        {
            // Paint roofs in colours that vehicles and targets don't have, so that vehicles and targets stand out in front of the roofs.
            mesh.Paint(ColorOf(kind)).Box(new Vector3(0, -Block * 0.2f, 0), new Vector3(Block * 0.99f, Block * 0.6f, Block * 0.99f));
            mesh.Paint(Palette.White).Box(new Vector3(0, Block * 0.15f, 0), new Vector3(Block, Block * 0.1f, Block));
            mesh.Paint(Color.Hex("1F8F94"))
                .Push()
                .Turn(0, 45, 0)
                .Cone(new Vector3(0, Block * 0.2f, 0), Block * 0.68f, Block * 0.42f, 4)
                .Pop();
            AddWindows(mesh, 0);
        }));

    private static Color ColorOf(int kind) => kind == 0 ? Palette.Sand : Palette.ConeOrange;

    /// <param name="top">Height of the windows' upper edges.</param>
    private static void AddWindows(MeshBuilder mesh, float top)
    {
        mesh.Paint(Palette.Navy);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // From a distance only the front is visible.
            if (mesh.Coarse && side > 0)
                continue;
            var face = side * (Block / 2 + 0.01f);
            var bottom = top - 0.6f;
            mesh.Face(Vector3.Zero, new(-0.25f, bottom, face), new(0.25f, bottom, face), new(0.25f, top, face), new(-0.25f, top, face));
            if (!mesh.Coarse)
                mesh.Face(Vector3.Zero, new(face, bottom, -0.25f), new(face, bottom, 0.25f), new(face, top, 0.25f), new(face, top, -0.25f));
        }
    }
}
