namespace GameContent;

/// <summary>All vehicles of the race, in the order in which they unlock: first one for each ground, then their rarer kin.</summary>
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

    /// <summary>A body from its side view, given as (forward, up).</summary>
    public static MeshBuilder Side(this MeshBuilder mesh, float width, float bevel, params ReadOnlySpan<Vector2> outline) =>
        mesh.Push().Turn(0, -90, 0).Plate(outline, width, bevel).Pop();

    /// <summary>A car with all that a showroom gives it.</summary>
    public static RaceBody Car(CarTypeEnum type, CarShape shape, Action<MeshBuilder>? more = null) => new(type)
    {
        Wheel = shape,
        Axles = [shape.FrontAxle, shape.RearAxle],
        Track = shape.Wheel(left: false, front: true).X,
        Build = mesh =>
        {
            var art = shape.Art;
            mesh.Add(art.Body).Add(art.Bonnet).Add(art.Door(true)).Add(art.Door(false)).Add(art.FrontBumper).Add(art.RearBumper).Add(art.HeadLamps).Add(art.TailLamps);
            if (shape.Spoiler)
                mesh.Add(art.Wing);
            mesh.Slot = 0;
            more?.Invoke(mesh);
        },
    };

    /// <summary>Only the measures of wheels.</summary>
    public static CarShape Wheels(string name, float radius, float width, Color hub) =>
        new() { Name = "wheels " + name, WheelRadius = radius, WheelWidth = width, Hub = hub };
}
