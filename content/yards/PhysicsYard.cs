/*
 * Sets up three separate events side by side on one ground: the ramp jump at x = 0, a car facing a
 * wall at x = 60 and a figure above steps at x = -60. Build creates the objects and hands the
 * moving ones, with the camera, to one YardShow. No game managers are added, unlike in
 * VehicleYard.
 */
namespace GameContent;

/// <summary>
/// A demonstration of the physics: a jump from a ramp, a wall of boxes, a fall down steps. It runs on its own.
/// </summary>
internal static class PhysicsYard
{
    public const string Name = "PhysicsYard";

    private static readonly RampLine Line = new() { Length = 140, Drop = 58, Kicker = 56, KickerAngle = 16, Lip = 5 };

    public static void Build(SceneBuilder s)
    {
        s.Scene.Lighting.Sky = s.Shared("sky day", static () => new Material(Shaders.Sky));
        s.Object("Sun").Add<Light>().BecomeSun();
        Put(s, "Ground", new MeshBuilder(31).Paint("7CC653").Box(new(0, -2, 120), new(400, 4, 800)).Build("physics yard ground"));

        var art = new RampArt(Line, static (_, _) => 0);
        s.Put("Deck", art.Deck(Name), Paints.Matte);
        s.Put("Legs", art.Legs(Name), Paints.Matte);
        s.Object("Solid").Add<MeshCollider>().Mesh = art.Solid(Name);

        var show = s.Object("Show").Add<YardShow>();
        // The first car stands where the ramp already slopes, and rolls off by itself.
        show.jumper = AddCar(s, CarShapes.Rally, Line.Points()[(int)(Line.Pad / 1.5f) + 4] + new Vector3(0, 0.1f, 0));
        show.striker = AddCar(s, CarShapes.Baron, new(60, 0.05f, 0));
        // Has to follow AddCar, since it looks for the lamps among the car's children.
        AddLamps(show.striker.Object);
        // This object merely marks a point at the wall, 1.5 above the ground; AddWall puts the
        // boxes without a parent.
        show.wall = s.Object("Wall", at: new(60, 1.5f, 70)).Transform;
        AddWall(s, new(60, 0, 70));
        AddSteps(s, new(-60, 0, 40));
        // The figure hangs over the third step, whose top is at 5.5, and the turn below leans it
        // forward, down the steps.
        show.figure = YardFigure.Build(s, new(-60, 7.4f, 40.6f));
        show.figure.Transform.LocalEuler = new Vector3(50, 0, 0);
        var camera = s.Object("Camera").Add<Camera>();
        camera.Object.Tag = Camera.MainTag;
        camera.Far = 3000;
        camera.FieldOfView = 62;
        show.camera = camera.Transform;
    }

    /// <summary>
    /// Uses one mesh for both looks and collisions, and returns the object so that AddSteps can
    /// change its collider.
    /// </summary>
    private static SceneObject Put(SceneBuilder s, string name, Mesh mesh)
    {
        var made = s.Put(name, mesh, Paints.Matte);
        made.Add<MeshCollider>().Mesh = mesh;
        return made;
    }

    private static YardCar AddCar(SceneBuilder s, CarShape shape, Vector3 at)
    {
        var car = CarStage.Put(s, shape, at, default);
        var body = car.Add<Body>();
        body.Mass = 1200;
        body.MaxSpin = 50;
        body.Interpolation = Interpolation.Interpolate;
        // Lower than the middle of the hull's collider, which is at 0.8, so that the car does not
        // tip over easily.
        body.CenterOfMass = new(0, 0.45f, 0);
        // The collider spans y = 0.35 to 1.25 and leaves the space below it to the wheels.
        s.Object("Hull", car, new(0, 0.8f, 0)).AddSolid(new Vector3(shape.Width * 0.95f, 0.9f, shape.Length));
        var driver = car.Add<YardCar>();
        foreach (var wheel in car.Transform.Children)
            if (wheel.Name == "Wheel")
                driver.AddWheel(wheel, shape);
        return driver;
    }

    private static void AddLamps(SceneObject car)
    {
        // First throws if the car shape has no child with exactly this name.
        var lamps = car.Transform.Children.First(static child => child.Name == "Tail lamps").Get<MeshRenderer>()!;
        lamps.SharedMaterials = [VehicleMaterials.BrakeLamp];
        var scenery = car.Add<SceneCar>();
        scenery.stopMatRend = lamps;
        scenery.maxAngle = 150;
    }

    private static void AddWall(SceneBuilder s, Vector3 foot)
    {
        Color[] colors = [Palette.RailRed, Palette.Yellow, Palette.Cyan, Palette.White];
        // One mesh for each colour, which the 135 boxes share.
        var boxes = Array.ConvertAll(colors, static color =>
            new MeshBuilder(32).Paint(color).Box(default, new(0.7f), 0.05f).Build("yard box"));
        for (var row = 0; row < 9; row++)
        {
            for (var i = 0; i < 15; i++)
            {
                // The bottom row is centred at half a box, 0.35, so it rests on the ground, and
                // the rows touch. Columns are 0.71 apart, which leaves 0.01 between boxes 0.7
                // wide, so neighbours do not start pressed together.
                var at = foot + new Vector3((i - 7) * 0.71f, 0.35f + row * 0.7f, 0);
                // Adding the row to the column shifts the colours by one box per row and makes
                // diagonal stripes.
                var box = s.Put("Box", boxes[(i + row) % boxes.Length], Paints.Matte, null, at);
                box.Add<BoxCollider>().Size = new(0.7f);
                var body = box.Add<Body>();
                body.Mass = 30;
                body.Interpolation = Interpolation.Interpolate;
            }
        }
    }

    private static void AddSteps(SceneBuilder s, Vector3 foot)
    {
        var mesh = new MeshBuilder(33).Paint(Palette.Sand);
        const int steps = 24;
        for (var i = 0; i < steps; i++)
            mesh.Box(foot + new Vector3(0, (steps - i) * 0.125f, i * 0.38f), new(5, (steps - i) * 0.25f, 0.38f));
        // The landing is as high as the first step and ends at z = -0.19, exactly where that step
        // begins.
        mesh.Box(foot + new Vector3(0, 3, -2.19f), new(5, 6, 4));
        // On steps with more friction, the figure would soon come to rest.
        Put(s, "Steps", mesh.Build("yard steps")).Get<MeshCollider>()!.Material = VehicleMaterials.Ice;
    }
}
