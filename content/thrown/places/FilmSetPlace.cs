namespace GameContent;

/// <summary>
/// A film set: a street of house fronts held up by struts, with lamps and cameras, and a painted backdrop behind the target.
/// </summary>
internal sealed class FilmSetPlace() : ThrowPlace("FilmStunt")
{
    private static readonly Color[] Fronts = [Color.Hex("D97B4A"), Color.Hex("8FB4C9"), Color.Hex("E3B04B"), Color.Hex("B85C57")];

    /// <summary>
    /// Spacing of the explosive charges along the course, in metres. A charge throws a character farther, and every throw lands near one.
    /// </summary>
    private static readonly Spacing ChargeSpacing = new(30, 3, 8, 2);

    /// <summary>Distance between the target and the backdrop, in metres. The camera that shows a winner needs this space.</summary>
    private const float BackdropDistance = 28;

    public override (float Distance, Daylight Light)[] Levels => [(84, Daylight.Noon), (100, Daylight.Dusk), (122, Daylight.Floodlight)];

    protected override float UpgradesPerLevel => 4.5f;

    protected override float WeakestShare => 0.5f;

    protected override Mesh Stand => ThrowStands.FilmRoll;

    protected override PlacePicture Islet =>
        new(
            Palette.Sand,
            Palette.Dark,
            (Front(0), new(-0.15f, 0, 0.6f), 0.045f),
            (Front(1), new(0.28f, 0, 0.62f), 0.045f),
            (FilmTrolley.FilmCamera, new(0.05f, 0.16f, -0.5f), 0.2f)
        )
        {
            Target = (PaintedArt.Standing(PaintedArt.Clapper(false)), 0.15f),
        };

    protected override void AddScenery(SceneBuilder s, SceneObject scenery, float distance)
    {
        var land = new Landscape
        {
            Height = static (x, z) => Relief.Rough(x * 0.014f, z * 0.014f, 41) * 5 * Maths.Clamp01((Math.Abs(x) - 40) / 40),
            Paint = static at => Math.Abs(at.X) < 34 && at.Z is > -30 and < 190 ? Palette.Sand : Landscape.Meadow(at),
            From = new(-150, -150),
            To = new(150, 375),
        };
        Dressing.Ground(s, Name, land, scenery);
        Dressing.Wood(s, Name, land, scenery, 420, 52);
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 100));
        Dressing.Balloons(s, scenery, (-26, 13, distance + 62, 1.1f), (-3, 17, distance + 48, 1));
        LayGround(s, scenery, StuntGrounds.Street, 0, 200);
        StuntPlatform.Put(s, scenery, StartHeight, 20);
        var allCharges = s.Object("Charges", scenery);
        var view = allCharges.Add<ClearView>();
        view.middle = 1;
        view.near = 9;
        TapHint.Put("tap_at_green_bomb", TapHint.LowHeight);
        TapAnswer.Put(scenery);
        var judge = new TapJudge(Charge.GreenTime);
        for (
            var (z, side) = (ChargeSpacing.From, Chance.Range(0, 2) * 2 - 1); z < distance - ChargeSpacing.End; z += ChargeSpacing.Pitch,
            side = -side
        )
            Charge.Put(s, allCharges, new Vector3(side * ChargeSpacing.Sideways, 0, z), judge);
        var charges = allCharges.AllBelow<Charge>();
        SlowLesson.AddTo(
            allCharges,
            isNow: () => charges.Exists(static one => one.IsNow),
            isDone: () => PlayerInput.PointerDown && charges.Exists(static one => one.IsNow),
            runs: 3
        );
        FilmTrolley.Build(s, scenery);
        CrewThings.Put(s, scenery, distance);
        for (var i = 0; i < 12; i++)
        {
            var side = i % 2 * 2 - 1;
            var z = 16 + i / 2 * 13f;
            if (z < distance + 4)
                s.Put("Front", Front(i * 5 % 4), Paints.Matte, scenery, new Vector3(side * 19, 0, z), new Vector3(0, side * 90, 0));
        }
        for (var i = 0; i < 4; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                s.Put(
                    "Spot",
                    Spot,
                    Paints.Gloss,
                    scenery,
                    new Vector3(side * 12.5f, 0, distance - 44 + i * 16),
                    new Vector3(0, side > 0 ? -110 : 110, 0)
                );
    }

    protected override void AddTarget(SceneBuilder s, SceneObject goal, float size)
    {
        var blast = FireLooks.Flash(s.Object("Blast", goal, new Vector3(0, 3, 0), default, new Vector3(2)));
        PaintedTarget
            .Put(s, goal, size, PaintedArt.Clapper, Palette.White, Palette.Yellow, Palette.SteelBlue)
            .OnHitEvent.Bind(blast, static b => b.Play());
        PropField.Build(s, goal, new Vector3(0, 0, -21), 3);
        Stands.Frame(s, goal, 9 * size, 13, 1, hasFaces: true);
        s.Put("Backdrop", s.Shared("mesh backdrop", Backdrop), Paints.Shining, goal, new Vector3(0, 0, BackdropDistance));
        s.Object("Wall", goal, new Vector3(0, 17, BackdropDistance)).Add<BoxCollider>().Size = new Vector3(46, 34, 1);
        var crew = s.Object("Crew", goal);
        crew.Add<ClearView>();
        for (var i = 0; i < 4; i++)
            Extra.Put(s, crew, new Vector3(i * 4 - 6, 0, -12 - i % 2 * 4), 180, i);
    }

    protected override void AddOpening(SceneBuilder s, Vector3 back) =>
        Pusher.Put(
            s,
            new Vector3(0, StartHeight, 0),
            PusherArt.Car(CarShapes.Pixie),
            PusherArt.Car(CarShapes.Rally),
            PusherArt.Car(CarShapes.Brute)
        );

    /// <summary>The painted backdrop behind the target. The real sky can be seen above it.</summary>
    private static Mesh Backdrop()
    {
        // The backdrop glows a little, because the side toward the player lies in shadow.
        const float half = 21;
        const float high = 16;
        const float lit = 0.5f;
        var mesh = new MeshBuilder(931) { Variation = 0.01f };
        mesh.Paint(Palette.WoodLight.WithAlpha(0)).Box(new(0, high / 2, 0.2f), new(2 * half + 1, high + 1, 0.4f), 0.1f);
        // Stripes of an evening sky. The highest one has the colour of the real sky behind it.
        string[] evening = ["FFB03C", "FF8A4C", "FF6E78", "D86CB8", "8C7CE8", "3FA0F4"];
        for (var i = 0; i < 6; i++)
            mesh.Paint(Color.Hex(evening[i]).WithAlpha(lit)).Box(new(0, (i + 0.5f) * high / 6, -0.05f), new(2 * half, high / 6, 0.2f));
        mesh.Paint(Palette.Yellow.WithAlpha(lit)).Push().Move(11, 9, -0.2f).Turn(-90, 0, 0).Cylinder(default, 2.6f, 0.08f, 20).Pop();
        foreach (
            var (x, y, width) in (ReadOnlySpan<(float, float, float)>)
                [(-15, 13, 5), (-12.5f, 13.9f, 3), (14, 13.5f, 4.4f), (16, 14.2f, 2.6f)]
        )
            mesh.Paint(Palette.White.WithAlpha(lit)).Box(new(x, y, -0.25f), new(width, 0.9f, 0.1f), 0.04f);
        // Paint the rocks of a desert on the backdrop.
        foreach (
            var (x, width, height) in (ReadOnlySpan<(float, float, float)>)
                [(-17, 7, 8), (-10, 5, 5.5f), (-4.5f, 3, 2.6f), (0, 4, 1.8f), (3.4f, 2, 3.4f), (8, 6, 4.5f), (17, 8, 7)]
        )
            mesh.Paint(Color.Hex("A8324A").WithAlpha(lit))
                .Box(new(x, height / 2, -0.3f), new(width, height, 0.1f), 0.04f)
                .Paint(Color.Hex("D9505A").WithAlpha(lit))
                .Box(new(x - width * 0.2f, height / 2, -0.36f), new(width * 0.4f, height - 0.6f, 0.06f));
        mesh.Paint(Palette.Steel.WithAlpha(0));
        for (var x = -18; x <= 18; x += 12)
            mesh.Beam(new(x, high - 2, 0.4f), new(x, 0, 8), 0.5f);
        return mesh.Build("backdrop");
    }

    /// <summary>A house front that faces -z, held up by struts from behind.</summary>
    private static Mesh Front(int kind) => ContentStore.Shared($"mesh film front {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(932 + kind)) { Variation = 0.03f };
        var height = 7 + kind % 3 * 1.6f;
        mesh.Paint(Fronts[kind]).Box(new(0, height / 2, 0), new(11, height, 0.3f));
        mesh.Paint(Palette.White)
            .Box(new(0, height, -0.1f), new(11.6f, 0.6f, 0.7f), 0.08f)
            .Box(new(0, height + 0.9f, 0), new(5, 1.7f, 0.24f), 0.08f);
        mesh.Paint(Palette.Navy);
        for (var i = 0; i < 3; i++)
            mesh.Box(new((i - 1) * 3.4f, height - 2, -0.18f), new(1.5f, 1.9f, 0.08f));
        mesh.Paint(Palette.Wood).Box(new(0, 1.5f, -0.2f), new(1.9f, 3, 0.12f)).Box(new(0, 3.5f, -1), new(11, 0.22f, 2));
        foreach (var x in (ReadOnlySpan<float>)[-5, -1.7f, 1.7f, 5])
            mesh.Beam(new(x, 0, -1.9f), new(x, 3.5f, -1.9f), 0.2f).Beam(new(x, height * 0.8f, 0.1f), new(x, 0, 4.2f), 0.22f);
        return mesh.Build("film front");
    });

    private static Mesh Spot => ContentStore.Shared("mesh film spot", static () =>
    {
        var mesh = new MeshBuilder(937) { Variation = 0.02f }.Paint(Palette.Dark);
        foreach (var foot in (ReadOnlySpan<Vector3>)[new(-1, 0, 0.8f), new(1, 0, 0.8f), new(0, 0, -1.2f)])
            mesh.Rod(foot, new(0, 2.6f, 0), 0.07f, 6);
        mesh.Rod(new(0, 2.4f, 0), new(0, 5.6f, 0), 0.08f, 6).Box(new(0, 6, 0), new(1.5f, 1.4f, 1.1f), 0.12f);
        return mesh.Paint("FFF3C4").Box(new(0, 6, 0.58f), new(1.2f, 1.1f, 0.06f), 0.02f).Build("film spot");
    });
}
