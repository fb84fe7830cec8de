namespace GameContent;

/// <summary>
/// A lift in front of the flag pole, for cars that reach the pole on the ground. It raises the car to a bridge, where the car earns a
/// second star. Blinking lamps show that the run doesn't end while the car is in the lift.
/// </summary>
internal static class PoleLift
{
    /// <summary>Length of the level ground in front of the flag pole, in metres.</summary>
    public const float LevelGround = 24;

    private const float Width = 9;
    private const float Height = 7.5f;
    private const float WallHeight = Height - 0.3f;
    private const float BridgeLength = 10.5f;
    private const float HalfDepth = 2.1f;

    /// <param name="pole">The foot of the flag pole.</param>
    public static void Build(SceneBuilder s, Vector2 pole)
    {
        var lift = s.Object("Lift", at: new Vector3(pole.X - 1.2f - BridgeLength - Width / 2, pole.Y, 0));
        s.Put("Shaft", s.Shared("mesh lift shaft", Shaft), Paints.Matte, lift);
        var platform = AddSolid(
            s,
            "Platform",
            s.Shared("mesh lift platform", Platform),
            lift,
            new Vector3(0, -0.2f, 0),
            new Vector2(Width - 0.3f, 0.5f)
        );
        platform.Add<Body2D>().Kinematic = true;
        var rise = platform.Add<MoveObject>();
        rise.moveOnPlay = true;
        rise.forceDontWaitingForGameplay = true;
        rise.useEndPos = true;
        rise.speed = 4.2f;
        rise.endPosVector = platform.Transform.Position + new Vector3(0, Height, 0);
        AddBridge(s, lift);

        var foot = new Vector2(lift.Transform.Position.X, pole.Y);
        SideVolumes.Add<ElevatorScript>(s, foot + new Vector2(0, Height / 2 + 1), new Vector2(Width, Height + 2)).targetTransPosY =
            platform.Transform;
        SideVolumes
            .Add<Collider2DTriggerEvent>(s, foot + new Vector2(1.5f, 1), new Vector2(3, 2))
            .TriggerEnteredEvent.Bind(
                rise,
                static r =>
                {
                    r.Play();
                    SfxManager.Instance?.PlaySound(ClipType.truckSirens, 0.5f, 1.3f, 0, false);
                }
            );
        // In this area the run doesn't end when the car is slow. The area ends below the top of the lift, so that the run ends when a car
        // stops up there.
        SideVolumes
            .Add<Collider2DTriggerEvent>(s, foot + new Vector2(0, Height / 2 - 0.4f), new Vector2(Width, Height - 0.8f))
            .ignoreGameOverVelocity = true;
        AddLamps(s, lift);
    }

    private static SceneObject AddSolid(SceneBuilder s, string name, Mesh mesh, SceneObject parent, Vector3 at, Vector2 size)
    {
        var solid = s.Put(name, mesh, Paints.Matte, parent, at);
        solid.Layer = Layers.Index("ground2D");
        solid.Add<BoxCollider2D>().Size = size;
        return solid;
    }

    private static void AddBridge(SceneBuilder s, SceneObject lift)
    {
        var middle = Width / 2 + BridgeLength / 2;
        AddSolid(
            s,
            "Bridge",
            s.Shared("mesh lift bridge", Bridge),
            lift,
            new Vector3(middle, Height - 0.25f, 0),
            new Vector2(BridgeLength, 0.5f)
        );
        // A wall keeps cars from driving on below the bridge.
        var wall = AddSolid(
            s,
            "Wall",
            s.Shared("mesh lift wall", Wall),
            lift,
            new Vector3(Width / 2 + 0.3f, WallHeight / 2, 0),
            new Vector2(0.5f, WallHeight)
        );
        wall.Get<BoxCollider2D>()!.Material = SideView.Slick;
    }

    private static void AddLamps(SceneBuilder s, SceneObject lift)
    {
        var lamps = s.Object("Lamps", lift);
        var blink = new AnimatedObject[2];
        for (var i = 0; i < blink.Length; i++)
        {
            var lamp = s.Put(
                "Lamp",
                s.Shared(
                    "mesh lift lamp",
                    static () => new MeshBuilder().Paint(Palette.Yellow).Blob(default, 0.45f, 0, 2).Build("lift lamp")
                ),
                ContentStore.Shared("lift lamp", static () => Surface.Lamp("lift lamp", Palette.Yellow, 1.5f)),
                lamps,
                new Vector3(i == 0 ? -Width / 2 : Width / 2, Height + 3.1f, -HalfDepth)
            );
            blink[i] = lamp.Add<AnimatedObject>();
            blink[i].animDuration = 0.5f;
            blink[i].useScale = true;
            blink[i].scaleCurve = Curve.Lines((0, 1), (0.25f, 1.9f), (0.5f, 1));
        }
        var warning = lamps.Add<IgnoreGameOverAnim>();
        warning.animOnEnterIgnoreGameOverVelocity = true;
        warning.anims = blink;
    }

    private static Mesh Platform()
    {
        var mesh = new MeshBuilder(491) { Variation = 0.02f };
        mesh.Paint(Palette.SteelBlue).Box(default, new Vector3(Width - 0.3f, 0.5f, 2 * HalfDepth), 0.05f);
        for (var i = 0; i < 10; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Dark)
                .Box(new Vector3((i - 4.5f) * 0.86f, 0.02f, -HalfDepth - 0.02f), new Vector3(0.86f, 0.4f, 0.06f));
        return mesh.Build("lift platform");
    }

    /// <summary>The frame of the lift: four posts around the platform.</summary>
    private static Mesh Shaft()
    {
        var mesh = new MeshBuilder(492) { Variation = 0.02f };
        foreach (var x in (ReadOnlySpan<float>)[-Width / 2, Width / 2])
        {
            foreach (var z in (ReadOnlySpan<float>)[-HalfDepth - 0.3f, HalfDepth + 0.3f])
                mesh.Paint(Palette.Steel).Box(new Vector3(x, Height / 2 + 1, z), new Vector3(0.34f, Height + 3.4f, 0.34f), 0.05f);
            mesh.Paint(Palette.RailRed).Box(new Vector3(x, Height + 2.6f, 0), new Vector3(0.5f, 0.4f, 2 * HalfDepth + 1.1f), 0.06f);
        }
        mesh.Paint(Palette.RailRed).Box(new Vector3(0, Height + 2.6f, HalfDepth + 0.3f), new Vector3(Width, 0.4f, 0.4f), 0.06f);
        mesh.Paint(Palette.White)
            .Box(new Vector3(0, Height + 1.2f, HalfDepth + 0.5f), new Vector3(3.4f, 2.2f, 0.16f), 0.08f)
            .Paint(Palette.Green);
        mesh.Push()
            .Move(0, Height + 1.2f, HalfDepth + 0.38f)
            .Plate([new(-0.9f, 0), new(0, 0.9f), new(0.9f, 0), new(0.35f, 0), new(0.35f, -0.8f), new(-0.35f, -0.8f), new(-0.35f, 0)], 0.1f)
            .Pop();
        return mesh.Build("lift shaft");
    }

    private static Mesh Bridge()
    {
        var mesh = new MeshBuilder(493) { Variation = 0.03f };
        mesh.Paint(Palette.RampLight).Box(default, new Vector3(BridgeLength, 0.5f, 2 * HalfDepth), 0.04f);
        foreach (var z in (ReadOnlySpan<float>)[-HalfDepth, HalfDepth])
        {
            for (var i = 0; i < 8; i++)
                mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White)
                    .Box(new Vector3((i - 3.5f) * BridgeLength / 8, 0.1f, z), new Vector3(BridgeLength / 8, 0.34f, 0.24f));
            foreach (var x in (ReadOnlySpan<float>)[-BridgeLength / 2 + 0.6f, BridgeLength / 2 - 0.6f])
                mesh.Paint(Palette.Steel).Box(new Vector3(x, -Height / 2, z * 0.9f), new Vector3(0.4f, Height, 0.4f), 0.05f);
        }
        return mesh.Build("lift bridge");
    }

    private static Mesh Wall()
    {
        const int rows = 5;
        var mesh = new MeshBuilder(494) { Variation = 0.03f };
        for (var i = 0; i < rows; i++)
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White)
                .Box(
                    new Vector3(0, (i + 0.5f) * WallHeight / rows - WallHeight / 2, 0),
                    new Vector3(0.6f, WallHeight / rows * 0.98f, 2 * HalfDepth),
                    0.14f
                );
        return mesh.Build("lift wall");
    }
}
