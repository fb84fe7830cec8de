namespace GameContent;

/// <summary>A wide slope that leads into a town with traffic. At the end of the course there is a shredder for vehicles.</summary>
internal abstract class StreetCourse(string name) : SlopeCourse(name)
{
    private const float RoadWidth = 9;
    private const int CarCount = 12;

    /// <summary>Distance from the target to the shredder, in metres. Winners hardly ever roll this far before the run ends.</summary>
    private const float ShredderDistance = 240;

    /// <summary>Maximum Z coordinate of the shredder. Farther on, the ground is too steep for it.</summary>
    private const float MaxShredderZ = 775;

    /// <summary>
    /// Minimum distance from the target to the shredder, in metres. A closer one would hide the winners. Courses whose targets are too far
    /// away for this have no shredder.
    /// </summary>
    private const float MinShredderDistance = 150;

    /// <summary>Z coordinate at which the streets with traffic end.</summary>
    protected const float TownEnd = 148;

    private SceneObject? _shredder;

    protected override Vector3[] Billboards { get; } = [new(29, 0, 156), new(32, 0, 226)];

    private static readonly Landscape Meadows = new() { Height = HeightAt, Paint = Ground, To = new Vector2(150, FarEnd) };

    private static readonly Landscape BetweenLakes = LandBetweenLakes(" between lakes", Ground);

    protected override Landscape Land => HasLakes ? BetweenLakes : Meadows;

    /// <summary>True if the town stands between two lakes.</summary>
    protected virtual bool HasLakes => false;

    protected static Landscape LandBetweenLakes(string season, Func<Vector3, Color> paint) =>
        new()
        {
            Season = season,
            Height = HeightAt,
            Paint = paint,
            Lakes = new Lakes(-60, 690, static z => Maths.Lerp(60, 45, Maths.Clamp01((z - 150) / 40))),
            To = new Vector2(150, FarEnd),
        };

    /// <summary>Ground cover of the town.</summary>
    protected virtual GroundCover Paving => Plaza.Boulevard;

    /// <summary>Ground cover from the town to the target and beyond.</summary>
    protected virtual GroundCover Outskirts => Paving;

    protected override (GroundCover, float, float)[] Covers =>
        [(Lawn.Wild, -150, 0), (Paving, 0, 150), (Outskirts, 150, LevelEnd), (Lawn.Rims, 150, LevelEnd)];

    private static float HeightAt(float x, float z) =>
        (Relief.Rough(x * 0.014f, z * 0.014f, 41) * 4 + 1) * Maths.Clamp01((Math.Abs(x) - 62) / 40) + Rise(z);

    /// <summary>Colour of the ground: gardens and yards between the houses.</summary>
    private static Color Ground(Vector3 at) =>
        Math.Abs(at.X) < 56 && at.Z is > 10 and < 150 && Relief.At(at.X * 0.06f, at.Z * 0.06f, 12) < -0.3f
            ? Beach.Dry
            : Landscape.Meadow(at);

    protected override Gift[] Gifts { get; } = [Gift.Ring, Gift.Gold];

    protected override RampFoot? BelowRamp => RampFoot.Town;

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        DressLand(s, scenery);
        PutHouses(s, scenery);
        AddTraffic(s, scenery);
        Drones.Build(s, scenery);
    }

    /// <summary>Puts houses on both sides of the course, inside the ring road.</summary>
    protected virtual void PutHouses(SceneBuilder s, SceneObject scenery)
    {
        foreach (var (i, side, z) in SidesOfCourse(30, 34))
            Things.PutHouse(s, scenery, i % 3, new Vector3(side * 32, 0, z), side * -90, 1.3f);
    }

    /// <summary>Builds the landscape and the sky, without the town.</summary>
    protected void DressLand(SceneBuilder s, SceneObject scenery)
    {
        Dressing.Ring(s, "street", Land, scenery);
        Dressing.Wood(s, "street" + Land.Season, Land, scenery, 700, 62);
        DressSky(s, scenery);
        PutDistances(s, scenery, Signs.Distances("street", 50, 250, 50, 2 * CourseHalfWidth - 2));
    }

    protected virtual void DressSky(SceneBuilder s, SceneObject scenery)
    {
        Dressing.Clouds(s, scenery, new Vector3(0, 0, 200));
        Dressing.Balloons(s, scenery, (26, 30, 90, 0.8f), (-34, 40, 170, 1), (30, 44, 280, 1));
    }

    /// <summary>Cars on a ring road, which crosses the course at both ends of the town.</summary>
    private static void AddTraffic(SceneBuilder s, SceneObject scenery)
    {
        List<Vector3> corners = [];
        for (var i = 0; i <= 24; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 24);
            // The road is nearly a rectangle, with round corners.
            corners.Add(
                new Vector3(
                    MathF.Sign(cos) * MathF.Pow(Math.Abs(cos), 0.45f) * 48,
                    0.1f,
                    82 + MathF.Sign(sin) * MathF.Pow(Math.Abs(sin), 0.45f) * 56
                )
            );
        }
        s.Put(
            "Road",
            s.Shared("street road", () => Road(corners)),
            Daylight.IsNight ? Paints.Cover(isWet: true, isMoonlit: true) : Paints.Matte,
            scenery
        );
        var traffic = s.Object("Traffic", scenery).Add<Traffic>();
        traffic.spline = s.Shared("street way", () => new HermitSpline(corners, 400));
        traffic.maxVehicles = CarCount;
        traffic.speedMultiplier = 0.24f;
        traffic.repositioningOnStart = true;
        CarShape[] shapes = [CarShapes.Pixie, CarShapes.Baron, CarShapes.Breeze, CarShapes.Brute];
        for (var i = 0; i < CarCount; i++)
        {
            var shape = shapes[i % shapes.Length];
            var car = s.Put("Car", shape.Art.Whole, Paints.Gloss, traffic.Object);
            car.Get<MeshRenderer>()!.SharedMaterials = [Paints.Gloss, Paints.Glass];
            var box = car.Add<BoxCollider>();
            box.Center = new Vector3(0, 0.8f, 0);
            box.Size = new Vector3(shape.Width, 1.4f, shape.Length);
            car.Add<Body>().Kinematic = true;
            traffic.vehicles.Add(car.Add<TrafficVehicle>());
        }
    }

    private static Mesh Road(List<Vector3> line)
    {
        var mesh = new MeshBuilder(81) { Variation = 0.02f };
        Vector3[] points = [.. line];
        mesh.Ribbon(points, RoadWidth, 0, static _ => Color.Hex("7C8090"));
        mesh.Ribbon(Array.ConvertAll(points, static point => point + new Vector3(0, 0.03f, 0)), 0.35f, 0, static _ => Palette.White);
        // Draw zebra crossings below the flight path. They are grey, because vehicles land there, and white stripes would be the brightest
        // thing in the frame.
        foreach (var z in (ReadOnlySpan<float>)[26, 138])
            for (var i = -3; i <= 3; i++)
                mesh.Paint(Color.Hex("B3B6C2"))
                    .Quad(
                        new(-6, 0.16f, z + i * 1.25f - 0.34f),
                        new(-6, 0.16f, z + i * 1.25f + 0.34f),
                        new(6, 0.16f, z + i * 1.25f + 0.34f),
                        new(6, 0.16f, z + i * 1.25f - 0.34f)
                    );
        return mesh.Build("street road");
    }

    protected override void BuildGoal(SceneBuilder s, SceneObject goal)
    {
        LayHeaps(s, goal, TownEnd);
        SeatOnlookers(s, goal, TownEnd);
        PropField.Lay(s, goal, 16, 64, HeapsBehind);
        var toShredder = Math.Min(ShredderDistance, MaxShredderZ - Targets[LevelVersion]);
        _shredder = toShredder >= MinShredderDistance
            ? Shredder.Build(s, goal, new Vector3(0, Rise(Targets[LevelVersion] + toShredder), toShredder))
            : null;
        Stands.Frame(s, goal, CourseHalfWidth + 5, -14, 4, Awnings, isDim: HasDimStands);
    }

    protected override void DressTarget(SceneBuilder s, SceneObject target)
    {
        // Remove the shredder after the hit, because winners can roll on to the place where it stands.
        if (_shredder != null)
            target.Get<SceneTarget>()!.OnHitEvent.Bind(_shredder, static shredder => shredder.SetActive(false));
    }
}
