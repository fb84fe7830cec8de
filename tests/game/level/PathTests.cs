/*
 * Tests paths from the bare curve up to the vehicles that follow them. The first three tests use
 * HermitSpline alone, with points on a straight line so that the expected values can be worked out
 * by hand. The others build waypoints in a scene, where RacePath puts them on the road and Traffic
 * spreads vehicles along them. The last test has no path and checks a single car that starts with
 * the gameplay and stops at the player.
 */
namespace Game.Tests.Level;

public class PathTests
{
    // Progress along the path grows evenly with the distance, although the path's points are unevenly spaced.
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 50)]
    [InlineData(1, 100)]
    [InlineData(1.5f, 150)]
    [InlineData(-0.5f, -48)]
    public void Progress_along_a_path_is_even_and_continues_straight_beyond_its_ends(float progress, float z)
    {
        // The same line is built once with its middle point at 50 and once at 20. Inside the path
        // both must give the same places, for example z = 50 at progress 0.5. Beyond the ends the
        // distance is checked only for the even spacing.
        foreach (var middle in (float[])[50, 20])
        {
            var spline = new HermitSpline([new(0, 0, 0), new(0, 0, middle), new(0, 0, 100)], 1000);
            Assert.Equal(100, spline.length, 0.5f);
            var at = spline.GetPoint(progress);
            Assert.Equal((0, 0), (at.X, at.Y));
            if (middle == 50 || progress is >= 0 and <= 1)
                Assert.Equal(z, at.Z, 1.5f);
            Assert.Equal(Vector3.UnitX, spline.GetRight(progress));
            Assert.Equal(1, spline.GetUp(progress).Y, 0.001f);
        }
    }

    [Fact]
    public void Progress_of_a_place_is_found_on_the_path_and_beyond_its_ends()
    {
        var spline = new HermitSpline([new(0, 0, 0), new(0, 0, 50), new(0, 0, 100)], 1000);
        Assert.Equal(-0.21f, spline.FindProgress(new(0, 0, -20), 1), 0.02f);
        // The place lies 5 to the side and 40 above the path, but only its position along the path
        // counts: 30 of 100 gives 0.3.
        Assert.Equal(0.3f, spline.FindProgress(new(5, 40, 30), 0.1f, 30, false, 0.2f), 0.03f);
        Assert.Equal(0.7f, spline.FindClosest(new(5, 2, 70), 3).progress, 0.002f);
    }

    [Fact]
    public void Path_without_length_stays_at_its_place()
    {
        // Both points coincide, so the length is 0. Progress must then be 0, and a step along the
        // path must return the same point and not an undefined number.
        var spline = new HermitSpline([Vector3.One, Vector3.One], 10);
        Assert.Equal((0, 0), (spline.FindProgress(Vector3.Zero, 0, 5, true, 1), spline.FindProgress(Vector3.Zero, 1)));
        Assert.Equal(Vector3.One, spline.GetPoint(spline.FollowDistance(0, 1)));
    }

    // Waypoints drop onto the road below them. Waypoints that start just above the road don't land on a bridge that crosses it.
    [Theory]
    [InlineData(false, false, 200.5f)]
    [InlineData(true, false, 0.5f)]
    [InlineData(false, true, 10)]
    public void Waypoints_lie_on_the_road(bool onlyDown, bool noRay, float height)
    {
        RacePath path = null!;
        using var run = FreshRun.Start();
        run.Load(s =>
        {
            // The roads are 1 thick, so their surfaces lie at 0.5 and 200.5, while the points
            // start at 10. By default a point finds the upper road, with onlyDown it finds the
            // lower one, and with noRay it stays at 10.
            foreach (var y in (float[])[0, 200])
            {
                var road = s.Object("Road", at: new(0, y, 0));
                road.Layer = Layers.Index("Road");
                road.Add<BoxCollider>().Size = new(50, 1, 500);
            }
            path = s.Object("Path").Add<RacePath>();
            path.wayPointsParent = s.Object("Points").Transform;
            for (var i = 0; i < 3; i++)
            {
                var point = s.Object("Point", path.wayPointsParent.Object, new(0, 10, i * 50)).Add<PathPoint>();
                point.onlyDown = onlyDown;
                point.noRay = noRay;
            }
        });
        run.Step(2);
        // The place is 8 beside the path, which runs along Z at x = 0, so the closest point keeps
        // z = 60.
        var closest = RacePath.FindClosestPath(new(8, height, 60))!;
        Assert.Same(path, closest.path);
        Assert.Equal(60, closest.point.Z, 0.5f);
        Assert.Equal(height, closest.point.Y, 0.01f);
        Assert.Equal(15, path.startPosition.Z, 0.5f);
        Assert.Equal(new Vector3(-2.5f, 0, 0), path.GetOffset(0, 0.5f));
    }

    [Fact]
    public void Route_vehicles_start_apart_and_drive_in_a_loop()
    {
        Traffic traffic = null!;
        using var run = FreshRun.Start();
        run.Load(s =>
        {
            traffic = s.Object("Traffic").Add<Traffic>();
            traffic.wayPointsParent = s.Object("Points").Transform;
            for (var i = 0; i < 3; i++)
                s.Object("Point", traffic.wayPointsParent.Object, new(0, 0, i * 50));
            // A single template is enough for all five vehicles.
            traffic.carTemplates.Add(s.Object("Car", at: new(0, -50, 0)));
            traffic.repositioningOnStart = true;
            traffic.CreateTraffic();
        });
        run.Step();
        var places = traffic.vehicles.Select(static v => v.Transform.Position.Z).Order().ToArray();
        Assert.Equal(5, places.Length);
        // Sorted neighbours must be at least 3.4 apart, so that no two vehicles start inside each
        // other.
        Assert.All(places.Zip(places.Skip(1)), static pair => Assert.True(pair.Second - pair.First >= 3.4f));
        var first = traffic.vehicles[0];
        var begin = first.progress;
        run.Step(60);
        // In 60 steps, which is one second, a vehicle covers a quarter of the path, or 25 of 100
        // units. The remainder handles a start near the end: 0.9 + 0.25 gives 0.15.
        Assert.Equal((begin + 0.25f) % 1, first.progress, 0.02f);
        // Another 240 steps make a full lap, so each vehicle passes the end of the path and must
        // come back to its beginning.
        run.Step(240);
        Assert.All(traffic.vehicles, static v => Assert.InRange(v.Transform.Position.Z, -1, 102));
    }

    [Fact]
    public void Traffic_car_drives_until_it_hits_the_player()
    {
        TrafficCar car = null!;
        using var run = new LevelRun(s =>
        {
            var made = s.Object("Car", at: new(0, 300, -20));
            made.Add<BoxCollider>().Size = new(2, 2, 4);
            var body = made.Add<Body>();
            body.UseGravity = false;
            body.Mass = 1000;
            car = made.Add<TrafficCar>();
        });
        run.Step(0.2);
        Assert.Equal(-20, car.Transform.Position.Z, 0.01f);
        GameManager.Instance!.StartGameplay();
        run.Fly(Vector3.Zero);
        // A kinematic vehicle neither falls nor gives way, so the car meets it at a fixed place.
        run.Body.Kinematic = true;
        run.Step(0.2);
        Assert.True(car.isActive);
        Assert.True(run.Flow.Run.StepUntil(() => !car.isActive, 10));
        // The car is 4 long, so its centre must come to rest short of the vehicle.
        Assert.InRange(car.Transform.Position.Z, -10, 0);
    }
}
