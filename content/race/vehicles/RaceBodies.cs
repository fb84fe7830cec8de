namespace GameContent;

/// <summary>All vehicles of the race in the order in which they unlock: first one for each ground, then the rarer ones.</summary>
internal static class RaceBodies
{
    public static readonly Color Glass = Color.Hex("1E3A5F");

    public static readonly RaceBody[] All =
    [
        RoadBodies.Mustang, TerrainBodies.Jeep, WaterBodies.Boat, AirBodies.Cessna, TerrainBodies.MonsterTruck,
        SnowBodies.Snowmobile, RailBodies.Train, RoadBodies.FormulaF1, ArmourBodies.Tank, SpaceBodies.MoonRover,
        RoadBodies.Porche, TerrainBodies.YellowJeep, WaterBodies.Yacht, AirBodies.Helicopter, TerrainBodies.MonsterBus,
        SnowBodies.SnowWrc, RailBodies.TrainSteam, RoadBodies.Nascar, ArmourBodies.TankWheels, SpaceBodies.MarsRover,
        RoadBodies.Lambo, TerrainBodies.Hummer, WaterBodies.Submarine, AirBodies.Jetplane, TerrainBodies.MonsterFlameTruck,
        SnowBodies.SnowOldCar, RailBodies.TrainSpeed, RoadBodies.Dragster, ArmourBodies.TankJeep, SpaceBodies.Ufo,
    ];

    /// <summary>The picture on the splash screen: three vehicles, each on the ground that suits it.</summary>
    public static Sprite Poster => Portrait.Of("race poster", new Vector3(-20, 0, 0), static mesh =>
    {
        Vector2[] profile = [new(3, -4), new(8, -1.8f), new(9.4f, -0.6f), new(9.4f, 0), new(0.01f, 0)];
        mesh.Lathe(profile, 20, static (ring, side) => ring < 2 ? Palette.Wood : side < 10 ? Palette.Water : Palette.Grass);
        foreach (
            var (body, at, turn, lean) in (ReadOnlySpan<(RaceBody, Vector3, float, float)>)
                [
                    (TerrainBodies.MonsterTruck, new(-3.6f, 0, -2.6f), 128, 0),
                    (WaterBodies.Boat, new(4, 0, -3.4f), 128, -6),
                    (AirBodies.Cessna, new(1.6f, 6.4f, 0), 122, -12),
                ]
        )
        {
            mesh.Push().Move(at).Turn(0, turn, 0).Turn(lean, 0, 0).Scale(1.5f);
            body.AddWhole(mesh);
            mesh.Pop();
        }
    }, scale: 4);

    /// <summary>Adds a part of a vehicle whose outline, seen from the side, is given as points (forward, up).</summary>
    public static MeshBuilder Side(this MeshBuilder mesh, float width, float bevel, params ReadOnlySpan<Vector2> outline) =>
        mesh.Push().Turn(0, -90, 0).Plate(outline, width, bevel).Pop();

    /// <summary>Makes a race vehicle from the shape of a normal car.</summary>
    public static RaceBody Car(CarTypeEnum type, CarShape shape, Action<MeshBuilder>? more = null) => new(type)
    {
        Wheel = shape,
        Axles = [shape.FrontAxle, shape.RearAxle],
        Track = shape.Wheel(left: false, front: true).X,
        Build = mesh =>
        {
            var art = shape.Art;
            mesh.Add(art.Body)
                .Add(art.Bonnet)
                .Add(art.Door(true))
                .Add(art.Door(false))
                .Add(art.FrontBumper)
                .Add(art.RearBumper)
                .Add(art.HeadLamps)
                .Add(art.TailLamps);
            if (shape.Spoiler)
                mesh.Add(art.Wing);
            mesh.Slot = 0;
            more?.Invoke(mesh);
        },
    };

    /// <summary>Adds a driver to a vehicle without a roof. The driver is designed to look right from behind and from the side.</summary>
    /// <param name="seat">Place of the seat.</param>
    public static void AddDriver(MeshBuilder mesh, Vector3 seat)
    {
        mesh.Push().Move(seat);
        mesh.Paint(Palette.ConeOrange)
            .Box(new(0, 0.3f, 0), new(0.56f, 0.62f, 0.36f), 0.1f)
            .Paint(Palette.White)
            .Box(new(0, 0.34f, -0.17f), new(0.34f, 0.26f, 0.05f), 0.02f);
        mesh.Paint(Palette.White)
            .Blob(new(0, 0.86f, 0), new Vector3(0.31f, 0.32f, 0.33f), 0, 2)
            .Paint(Palette.RailRed)
            .Box(new(0, 0.98f, -0.02f), new(0.14f, 0.42f, 0.6f), 0.06f);
        mesh.Paint(Palette.Dark).Box(new(0, 0.84f, 0.22f), new(0.5f, 0.2f, 0.2f), 0.06f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var elbow = new Vector3(side * 0.46f, 0.24f, 0.12f);
            var hand = new Vector3(side * 0.2f, 0.3f, 0.46f);
            mesh.Paint(Palette.ConeOrange)
                .Rod(new(side * 0.28f, 0.5f, 0), elbow, 0.1f, 6)
                .Rod(elbow, hand, 0.09f, 6)
                .Paint(Palette.Dark)
                .Blob(hand, 0.11f, 0, 1);
        }
        mesh.Pop();
    }

    /// <summary>Creates a shape that holds only the dimensions of the wheels.</summary>
    public static CarShape Wheels(string name, float radius, float width, Color hub) =>
        new() { Name = "wheels " + name, WheelRadius = radius, WheelWidth = width, Hub = hub };
}
