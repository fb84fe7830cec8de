namespace GameContent;

/// <summary>A petrol pump as high as a house, lit from within.</summary>
internal static class GiantPump
{
    private static readonly Color Red = Color.Hex("F0303C").WithAlpha(0.55f);
    private static readonly Color Cream = Color.Hex("FFF0D0").WithAlpha(0.45f);
    private static readonly Color Light = Color.Hex("FFF6D8").WithAlpha(0);
    private static readonly Color Lamp = Palette.Yellow.WithAlpha(0);

    /// <summary>Closer than this, in metres, the pump has its true size; farther away it is enlarged.</summary>
    private const float TrueSizeWithin = 72;

    /// <summary>The outline of a drop, as on petrol signs.</summary>
    public static readonly Vector2[] Drop =
    [
        new(0, -1),
        new(0.7f, -0.75f),
        new(0.95f, -0.15f),
        new(0.6f, 0.5f),
        new(0, 1.5f),
        new(-0.6f, 0.5f),
        new(-0.95f, -0.15f),
        new(-0.7f, -0.75f),
    ];

    public static Landmark AtRoad => new(AddPieces)
    {
        // The pump's steel foot.
        BeyondDisc = Bounds.Between(new(-6.7f, -7.4f, -2.7f), new(6.7f, -6, 2.7f)),
        Sound = ClipType.glassBreak3,
        Inside = FireLooks.Blast,
        TrueWithin = TrueSizeWithin,
    };

    /// <summary>Circles of light behind the pump, which make it visible from the ramp at night.</summary>
    public static void Frame(SceneBuilder s, SceneObject target)
    {
        var frame = s.Object("Frame", target, new Vector3(0, Bullseye.Foot, 2.6f));
        foreach (var (radius, color) in (ReadOnlySpan<(float, Color)>)[(11.2f, Palette.Cyan), (13.4f, NightThings.Magenta)])
            s.Put(
                    "Circle",
                    NightThings.Hoop(radius, 0.5f),
                    NightThings.Neon(color),
                    frame,
                    new Vector3(0, Bullseye.Middle - Bullseye.Foot + 1.5f, 0)
                )
                .WithoutShadow();
        frame.Add<LargeFromAfar>().near = TrueSizeWithin;
        // The circles would fill the frame after a hit at the pump's side, because the camera passes close to them.
        target.Get<SceneTarget>()!.OnHitEvent.Bind(frame, static circles => circles.SetActive(false));
    }

    private static void AddPieces(SceneBuilder s, SceneObject pieces)
    {
        Put(new(0, -6.7f, 0), "foot", static mesh => mesh.Paint(Palette.Steel).Box(default, new(13.4f, 1.4f, 5.4f), 0.2f));
        // The pump's body, built of blocks around the dial.
        for (var row = 0; row < 4; row++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var y = -4.5f + row * 3.1f;
                var inner = row is 1 or 2 ? 3.1f : 0;
                var size = new Vector3(5.6f - inner, 3, 4.2f);
                Put(
                    new(side * (inner + size.X / 2), y, 0),
                    $"block {row} {side}",
                    mesh =>
                        mesh.Paint(row % 3 == 0 ? Red : Cream)
                            .Box(default, size, 0.25f)
                            .Paint(Lamp)
                            .Box(new(side * (size.X / 2 - 0.3f), 0, -2.1f), new(0.36f, 2.6f, 0.24f))
                );
            }
        Put(new(0, 0.15f, -0.6f), "dial", static mesh =>
        {
            mesh.Push()
                .Turn(-90, 0, 0)
                .Paint(Palette.Dark)
                .Cylinder(new(0, -1.6f, 0), 3.7f, 3.3f, 20)
                .Paint(Light)
                .Cylinder(new(0, 1.6f, 0), 3.2f, 0.3f, 20)
                .Pop();
            mesh.Paint(Palette.Dark);
            for (var i = 0; i < 8; i++)
                mesh.Push().Turn(0, 0, i * 45).Box(new(0, 2.6f, -1.95f), new(0.36f, 0.8f, 0.16f)).Pop();
            mesh.Paint(Palette.RailRed.WithAlpha(0.2f)).Push().Move(0, -0.2f, -2).Scale(1.5f, 1.5f, 1).Plate(Drop, 0.3f).Pop();
        });
        Put(
            new(0, 7, 0),
            "roof",
            static mesh => mesh.Paint(Red).Box(default, new(12.4f, 1.2f, 5), 0.3f).Paint(Lamp).Box(new(0, 0, -2.5f), new(11.4f, 0.4f, 0.2f))
        );
        Put(new(0, 10.6f, 0), "globe", static mesh =>
        {
            mesh.Paint(Light)
                .Blob(default, new Vector3(3.2f, 3.2f, 1.7f), 0, 2)
                .Paint(Palette.Steel)
                .Cylinder(new(0, -3.5f, 0), 1.7f, 0.8f, 10);
            mesh.Paint(Palette.RailRed.WithAlpha(0.2f)).Push().Move(0, -0.3f, -1.6f).Scale(1.4f, 1.4f, 1).Plate(Drop, 0.4f).Pop();
        });
        Put(new(6.9f, -1, -0.6f), "hose", static mesh =>
        {
            ReadOnlySpan<Vector3> bends =
            [
                new(-1, 4.6f, 0),
                new(0.5f, 4.2f, 0),
                new(0.9f, 0, 0),
                new(0.6f, -4, 0),
                new(-0.4f, -4.4f, 0),
                new(-0.5f, -1, 0),
            ];
            mesh.Paint(Palette.Dark);
            for (var i = 1; i < bends.Length; i++)
                mesh.Rod(bends[i - 1], bends[i], 0.34f, 7);
            mesh.Paint(Lamp).Box(new(-0.4f, -0.2f, -0.2f), new(0.9f, 2.2f, 1.1f), 0.15f);
        });

        void Put(Vector3 at, string name, Action<MeshBuilder> make) =>
            Landmark.Put(
                s,
                pieces,
                ContentStore.Shared(
                    "mesh giant pump " + name,
                    () => new MeshBuilder(1210) { Variation = 0.02f }.Build("giant pump " + name, make)
                ),
                at,
                default,
                Paints.Shining
            );
    }
}
