namespace GameContent;

/// <summary>A tower of blocks in the vehicle's way: it breaks through at the foot, and what stood on that comes down.</summary>
internal static class Tower
{
    private const int Storeys = 8;
    private const int Columns = 3;
    private const float Block = 1.3f;
    private const float BlockMass = 22;

    /// <summary>A vehicle that is faster cuts its way; the rest falls.</summary>
    private const float CuttingSpeed = 24;

    public static void Build(SceneBuilder s, Vector3 at)
    {
        var tower = s.Object("Tower", at: at);
        tower.Add<ClearView>();
        var config = tower.Add<ShutterPartsConfig>();
        config.hardDisableMinSpeed = CuttingSpeed;
        var parts = new ShutterPart[Storeys * Columns * Columns];
        for (var i = 0; i < parts.Length; i++)
        {
            var (storey, x, z) = (i / (Columns * Columns), i % Columns, i / Columns % Columns);
            var place = new Vector3(x - (Columns - 1) / 2f, storey + 0.5f, z - (Columns - 1) / 2f) * Block;
            var part = parts[i] = AddBlock(s, tower, place, storey, i);
            part.isGrounded = storey == 0;
            if (storey > 0)
                part.connectedShutterParts.Add(new() { shutterPart = parts[i - Columns * Columns] });
        }
        config.sceneShutterParts = parts;
        AddCounter(config);
    }

    /// <summary>How much of it is down, over the distance.</summary>
    private static void AddCounter(ShutterPartsConfig config)
    {
        var canvas = Ui.Canvas("Canvas-Structure");
        var pill = Ui.Box(canvas, "Structure", Place.Bottom(0, 395, 640, 84), ScreenLook.Pill).Object;
        var title = ScreenLook.Text(pill, "Title", Place.Fill(new Padding(34, 210, 8, 8)), "destroyed", 44);
        title.Alignment = Alignment.MiddleLeft;
        config.completionText = ScreenLook.Text(pill, "Share", Place.Fill(new Padding(430, 30, 8, 8)), "", 48);
        config.completionText.Alignment = Alignment.MiddleRight;
        config.completionText.Color = ScreenLook.Sun;
        ScreenLook.Slide(pill, GuiRectAnim.AnimDirection.down).hideImmediatelyAtAwake = true;
        pill.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
    }

    private static ShutterPart AddBlock(SceneBuilder s, SceneObject tower, Vector3 at, int storey, int number)
    {
        var mesh = storey == Storeys - 1 ? Roof : Wall(storey & 1);
        var block = s.Put($"Block{number}", mesh, Paints.Matte, tower, at);
        block.Add<BoxCollider>().Size = new Vector3(Block * 0.98f);
        var body = block.Add<Body>();
        body.Kinematic = true;
        body.Mass = BlockMass;
        body.Interpolation = Interpolation.Interpolate;
        var part = block.Add<ShutterPart>();
        // Every attempt finds it whole.
        part.permanentDisable = false;
        part.showTriggerEnterParticles = true;
        part.triggerEnterParticles = ParticleController.Type.explosionWall;
        return part;
    }

    private static Mesh Wall(int kind) => ContentStore.Shared($"tower wall {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(40 + kind)) { Variation = 0.04f };
        mesh.Paint(kind == 0 ? Palette.Sand : Palette.ConeOrange).Box(Vector3.Zero, new Vector3(Block * 0.99f), 0.03f);
        mesh.Paint(Palette.Navy);
        foreach (var side in (float[])[-1, 1])
        {
            mesh.Box(new Vector3(side * Block / 2, 0, 0), new Vector3(0.05f, 0.6f, 0.5f), 0.02f);
            mesh.Box(new Vector3(0, 0, side * Block / 2), new Vector3(0.5f, 0.6f, 0.05f), 0.02f);
        }
        return mesh.Build($"tower wall {kind}");
    });

    private static Mesh Roof => ContentStore.Shared("tower roof", static () =>
    {
        var mesh = new MeshBuilder(42) { Variation = 0.04f };
        mesh.Paint(Palette.RailRed).Box(new Vector3(0, -Block * 0.1f, 0), new Vector3(Block * 0.99f, Block * 0.79f, Block * 0.99f), 0.03f);
        mesh.Paint(Palette.White).Box(new Vector3(0, Block * 0.32f, 0), new Vector3(Block * 0.5f, Block * 0.3f, Block * 0.5f), 0.03f);
        return mesh.Build("tower roof");
    });
}
