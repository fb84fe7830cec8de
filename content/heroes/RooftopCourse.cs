namespace GameContent;

/// <summary>The long roof of a tower in a city at dusk. Who runs to its end leaps off it and flies.</summary>
internal sealed class RooftopCourse() : Course("Rooftop")
{
    private const float Top = 46;
    private const float Length = 38;

    /// <summary>Metres before the edge from which on arrows point to it.</summary>
    private const float Board = 12;

    /// <summary>Of the strongest leap and flight, by the share of all upgrades: the first ones do the most.</summary>
    private static readonly Curve ByUpgrades =
        Curve.Lines((0, 0.05f), (0.02f, 0.3f), (0.05f, 0.5f), (0.08f, 0.62f), (0.25f, 0.75f), (1, 1));

    public override float[] Targets => [195, 310, 405, 450, 490, 530];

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

    /// <summary>Each level runs over another roof.</summary>
    protected override CourseLook RampLook => (LevelVersion % 3) switch { 0 => Look, 1 => RampLooks.Pier, _ => RampLooks.Neon };

    protected override bool BeginsOnPad => false;

    protected override float SlowWay => 7;

    // The edge of the roof would hide it from who waits, the nearer it stands the more of it.
    protected override Landmark Landmark => WaterTank.OnLegs with { RaisedAtFirst = Math.Max(43 - 0.085f * Targets[LevelVersion], 0) };

    protected override (GroundCover, float, float)[] Covers { get; } = [(Plaza.Boulevard, 0, 600)];

    protected override Landscape Land { get; } = new() { Height = static (_, z) => Rise(z), Paint = Street, To = new Vector2(150, FarEnd) };

    /// <summary>Blue, which fire and orange wings are seen before, with parks between the houses.</summary>
    private static Color Street(Vector3 at) => Relief.At(at.X * 0.05f, at.Z * 0.05f, 71) > 0.2f ? Color.Hex("1F9A6C") : Color.Hex("3A5FD0");

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        AddHills(s, scenery, () => Land.Ring("rooftop ring", 110));
        Dressing.Town(s, Name, Land, scenery, 14, FarEnd, isTornDown: false);
        Dressing.Clouds(s, scenery, new Vector3(0, 30, 200), 20);
        Dressing.Balloons(s, scenery, (-26, 52, 120, 0.8f), (28, 60, 230, 1));
        PutDistances(s, scenery, Signs.Distances("rooftop", 50, 350, 50, 2 * ClearWay - 2));
        s.Put("Tower", s.Shared("mesh rooftop tower", Tower), FlatsWall.Paint, scenery);
        TakeOff.Build(s, new Vector3(0, Top, 4 - Length));
        Chasers.Put(s, scenery, Top);
        // What lives on roofs flies up before who runs.
        Skittles.PutOnRoad(s, scenery, [new(0, Top - 0.4f, -Length), new(0, Top - 0.4f, 0)], 3.6f, Skittle.Chick, Flock());
        new HeroWay(First: 40, Pitch: 38, Aside: 5, Hoop.Build)
        {
            Deep = 5,
            BeginsInMiddle = true,
            Rarer = 0.12f,
            Home = 100,
        }.Build(s, Top, Targets[LevelVersion]);
        AddVolume<RunningStartEndTrigger>(s, new Vector3(0, Top, 0));
        s.Put("Board", s.Shared("mesh take-off board", LeapBoard), Paints.Shining, scenery, new Vector3(0, Top + 0.09f, 0)).WithoutShadow();
        s.Put("Lanes", s.Shared("mesh run-up lanes", Lanes), Paints.Shining, scenery, new Vector3(0, Top + 0.09f, 0)).WithoutShadow();
        var launch = s.Object("Upgrades").Add<LevelUpgrades>();
        launch.maxUpgradeLvl = CarParameterManager.MaxEngineUpgradesLevels;
        launch.curve = ByUpgrades;
        launch.startVelocityMin = new Vector3(0, 5, 18);
        launch.startVelocityMax = new Vector3(0, 7, 34);
        launch.flyingVelocityMin = new Vector3(0, 4, 5) * Hero.Mass;
        launch.flyingVelocityMax = new Vector3(0, 9.2f, 11.5f) * Hero.Mass;
    }

    /// <summary>In rows of two and three, up to the bright board.</summary>
    private static IEnumerable<Vector3> Flock()
    {
        for (var row = 0; row < 4; row++)
            for (var i = 0; i < 2 + row % 2; i++)
                yield return new((i - (1 + row % 2) / 2f) * 1.5f, Top, row * 1.5f - 15.8f);
    }

    /// <summary>Arrows that lead to the edge.</summary>
    private static Mesh LeapBoard()
    {
        const int marks = 12;
        var mesh = new MeshBuilder { Variation = 0 };
        for (var i = 0; i < marks; i++)
        {
            var z = i * Board / marks - Board;
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.Yellow).Beam(new(side * 0.9f, 0, z), new(0, 0, z + 0.7f), 0.26f, 0.05f);
        }
        return mesh.Build("take-off board");
    }

    /// <summary>As for sprinters, up to the board: whoever runs is seen to be fast by what passes below him.</summary>
    private static Mesh Lanes()
    {
        const float begin = 6 - Length, end = -Board - 2, apart = 1.6f;
        var mesh = new MeshBuilder { Variation = 0 };
        for (var z = begin; z < end; z += 2.5f)
            mesh.Paint(Color.Hex("7CC4FF")).Beam(new(-1.5f * apart, 0, z), new(1.5f * apart, 0, z), 0.7f, 0.01f);
        for (var lane = -1.5f; lane < 2; lane++)
            mesh.Paint(Palette.White).Beam(new(lane * apart, 0.02f, begin), new(lane * apart, 0.02f, end), 0.12f, 0.01f);
        return mesh.Build("run-up lanes");
    }

    /// <summary>Below the whole way.</summary>
    private static Mesh Tower()
    {
        const int most = FlatsWall.MaxStoreys;
        var mesh = new MeshBuilder(72) { Variation = 0.02f };
        for (var z = -8f; z > -Length - 8; z -= 5 * FlatsWall.RoomSize)
        {
            for (var storey = 0; storey * FlatsWall.RoomSize < Top - FlatsWall.RoomSize; storey += most)
            {
                var storeys = Math.Min(most, (int)((Top - 0.6f) / FlatsWall.RoomSize) - storey);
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
        // Not below a way on which all are still high up: there they stood under the metres.
        LayHeaps(s, goal, 142, -30);
    }
}
