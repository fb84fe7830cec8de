namespace GameContent;

/// <summary>The long roof of a tower in a city at dusk. Heroes run to its end, jump off and fly.</summary>
internal sealed class RooftopCourse() : Course("Rooftop")
{
    private const float Top = 46;
    private const float Length = 38;

    /// <summary>Length of the take-off board with its arrows, in metres.</summary>
    private const float BoardLength = 12;

    /// <summary>
    /// Strength of the jump and the flight, depending on the fraction of upgrades bought. A hero with all upgrades still hits the nearest
    /// target if the finger stays down.
    /// </summary>
    private static readonly (float Bought, float Strength)[] StrengthByUpgrades =
        [(0, 0), (0.015f, 0.45f), (0.05f, 0.65f), (0.085f, 0.8f), (0.15f, 0.9f), (1, 1)];

    public override float[] Targets => [300, 380, 475, 515, 526, 531];

    public override Daylight Light => Daylight.Dusk;

    public override Islet Islet =>
        new(
            Color.Hex("A39CB0"),
            Color.Hex("6F6C86"),
            (SiteThings.Flats(0), new(-0.4f, 0, 0.6f), 0.02f),
            (SiteThings.Flats(1), new(0.2f, 0, 0.62f), 0.024f),
            (SiteThings.Flats(2), new(0.1f, 0, -0.6f), 0.02f)
        );

    protected override RampLine Line => new() { Pad = Length, Length = 6, Drop = 0, Kicker = 0, Lip = Top };

    public override CourseLook Look { get; } = new()
    {
        Dress = RampDress.Stunt with { HasFans = true },
        Deck = Color.Hex("2350E0"),
        DeckLight = Color.Hex("3A74FA"),
        Arrow = Palette.Yellow,
        Rail = Color.Hex("E8357E"),
        RailLight = Palette.Yellow,
        Post = Color.Hex("4A4A66"),
        Brace = Color.Hex("2B2B3D"),
        Heart = Palette.Cyan,
    };

    /// <summary>The roof changes from level to level.</summary>
    protected override CourseLook RampLook => (LevelVersion % 3) switch { 0 => Look, 1 => RampLooks.Pier, _ => RampLooks.Neon };

    protected override bool BeginsOnPad => false;

    protected override float SlowMotionLength => 7;

    // The target is a water tank. In levels where the tank is near, it stands higher, so that the waiting hero can see it over the edge of
    // the roof.
    protected override Landmark Landmark => WaterTank.OnLegs with { RaisedAtFirst = Math.Max(43 - 0.085f * Targets[LevelVersion], 0) };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Plaza.Boulevard, 0, 600)];

    protected override Landscape Land { get; } = new() { Height = static (_, z) => Rise(z), Paint = Street, To = new Vector2(150, FarEnd) };

    /// <summary>
    /// Blue ground, so that fire and orange wings stand out in front of it, with parks between the houses.
    /// </summary>
    private static Color Street(Vector3 at) => Relief.At(at.X * 0.05f, at.Z * 0.05f, 71) > 0.2f ? Color.Hex("1F9A6C") : Color.Hex("3A5FD0");

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("rooftop ring", 110));
        Dressing.Town(s, Name, Land, scenery, 14, FarEnd, isTornDown: false);
        Dressing.Clouds(s, scenery, new Vector3(0, 30, 200), 20);
        Dressing.Balloons(s, scenery, (-26, 52, 120, 0.8f), (28, 60, 230, 1));
        PutDistances(s, scenery, Signs.Distances("rooftop", 50, 350, 50, 2 * CourseHalfWidth - 2));
        s.Put("Tower", s.Shared("mesh rooftop tower", Tower), FlatsWall.Paint, scenery);
        TakeOff.Build(s, new Vector3(0, Top, 4 - Length));
        ChasingChickens.Put(s, scenery, Top);
        // Birds on the roof that fly up in front of the runner.
        Skittles.PutOnRoad(s, scenery, [new(0, Top - 0.4f, -Length), new(0, Top - 0.4f, 0)], 3.6f, Skittle.Chick, Flock());
        new HeroFlightPath(First: 40, Spacing: 38, Sideways: 8, Hoop.Build)
        {
            LeftDepth = 5,
            BeginsInMiddle = true,
            SpacingGrowth = 0.35f,
            CoinsOnlyDistance = 100,
        }.Build(s, Top, Targets[LevelVersion]);
        AddVolume<RunningStartEndTrigger>(s, new Vector3(0, Top, 0));
        s.Put("Board", s.Shared("mesh take-off board", TakeOffBoard), Paints.Shining, scenery, new Vector3(0, Top + 0.09f, 0))
            .WithoutShadow();
        s.Put("Lanes", s.Shared("mesh run-up lanes", Lanes), Paints.Shining, scenery, new Vector3(0, Top + 0.09f, 0)).WithoutShadow();
        var launch = s.Object("Upgrades").Add<LevelUpgrades>();
        launch.maxUpgradeLvl = CarParameterManager.MaxEngineUpgradesLevels;
        launch.curve = Curve.Lines(StrengthByUpgrades);
        launch.startVelocityMin = new Vector3(0, 1, 18);
        launch.startVelocityMax = new Vector3(0, 1, 30);
        launch.flyingVelocityMin = new Vector3(0, 8, 5) * Hero.Mass;
        launch.flyingVelocityMax = new Vector3(0, 9, 11) * Hero.Mass;
    }

    /// <summary>Places of the birds on the roof, in rows of two and three up to the take-off board.</summary>
    private static IEnumerable<Vector3> Flock()
    {
        for (var row = 0; row < 4; row++)
            for (var i = 0; i < 2 + row % 2; i++)
                yield return new((i - (1 + row % 2) / 2f) * 1.5f, Top, row * 1.5f - 15.8f);
    }

    /// <summary>The board at the end of the roof, with arrows that point to the edge.</summary>
    private static Mesh TakeOffBoard()
    {
        const int marks = 12;
        var mesh = new MeshBuilder { Variation = 0 };
        for (var i = 0; i < marks; i++)
        {
            var z = i * BoardLength / marks - BoardLength;
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.Yellow).Beam(new(side * 0.9f, 0, z), new(0, 0, z + 0.7f), 0.26f, 0.05f);
        }
        return mesh.Build("take-off board");
    }

    /// <summary>Running lanes with stripes across them. The passing stripes make the run-up look fast.</summary>
    private static Mesh Lanes()
    {
        const float begin = 6 - Length;
        const float end = -BoardLength - 2;
        const float laneWidth = 1.6f;
        var mesh = new MeshBuilder { Variation = 0 };
        for (var z = begin; z < end; z += 2.5f)
            mesh.Paint(Color.Hex("7CC4FF")).Beam(new(-1.5f * laneWidth, 0, z), new(1.5f * laneWidth, 0, z), 0.7f, 0.01f);
        for (var lane = -1.5f; lane < 2; lane++)
            mesh.Paint(Palette.White).Beam(new(lane * laneWidth, 0.02f, begin), new(lane * laneWidth, 0.02f, end), 0.12f, 0.01f);
        return mesh.Build("run-up lanes");
    }

    /// <summary>The building below the roof.</summary>
    private static Mesh Tower()
    {
        const int maxStoreys = FlatsWall.MaxStoreys;
        var mesh = new MeshBuilder(72) { Variation = 0.02f };
        for (var z = -8f; z > -Length - 8; z -= 5 * FlatsWall.RoomSize)
        {
            for (var storey = 0; storey * FlatsWall.RoomSize < Top - FlatsWall.RoomSize; storey += maxStoreys)
            {
                var storeys = Math.Min(maxStoreys, (int)((Top - 0.6f) / FlatsWall.RoomSize) - storey);
                mesh.Push().Move(0, storey * FlatsWall.RoomSize, z).Turn(0, 90, 0).Scale(1, 1, 1.3f);
                FlatsWall.Add(mesh, 1, 5, storeys);
                mesh.Pop();
            }
        }
        return mesh.Build("rooftop tower");
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        var stage = WinnersStage.Put(
            s,
            goal,
            Land.Height(0, Targets[LevelVersion] + WinnersStage.Behind),
            HeroStands.Plate,
            [Palette.SteelBlue, Palette.Cyan],
            party => WaterTank.PutBurst(s, party)
        );
        stage.shown = (0.8f, 9.4f);
        stage.showsTarget = true;
        PropField.Build(s, goal, new Vector3(0, 0, -24), 3);
        // Leave the ground near the tower free. Heaps of obstacles there would cover the distance signs, which all heroes see from high
        // above.
        LayHeaps(s, goal, 142, -30);
    }
}
