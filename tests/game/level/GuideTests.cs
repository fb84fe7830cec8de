/*
 * Checks the aids that show the player where to go: the coloured guide line, the smoothing of
 * lines, the road line ahead of the vehicle and the steering board. Apart from the smoothing,
 * which is a plain calculation, each test attaches the component to a LevelRun, flies the vehicle
 * at a known position or speed, and compares points, colours or angles.
 */
namespace Game.Tests.Level;

public class GuideTests
{
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(2.5f, 0.5f, 0.5f)]
    [InlineData(-7, 1, 0)]
    public void Guide_line_turns_red_as_the_vehicle_leaves_the_middle(float x, float red, float green)
    {
        LineRendererDrawer guide = null!;
        // The line must colour a copy of this material. Changing the shared one would recolour
        // everything else that uses it.
        var shared = new Material();
        using var run = new LevelRun(s =>
        {
            guide = s.Object("Guide").Add<LineRendererDrawer>();
            guide.Object.Add<LineRenderer>().SharedMaterial = shared;
            guide.startTransPos = s.Object("Start", at: new(0, 100, 0)).Transform;
            guide.endTransPos = s.Object("End", at: new(0, 0, 490)).Transform;
            guide.Calculate();
        });
        run.Fly(Vector3.Zero);
        // Being 2.5 off the middle gives half red and half green. At -7 the line is fully red, so
        // the side does not matter and the colour stops at its limit.
        run.Body.Position = new Vector3(x, 300, 0);
        run.Step(0.1);
        var line = guide.Get<LineRenderer>()!;
        Assert.NotSame(shared, line.SharedMaterial);
        Assert.Equal((red, green), (line.SharedMaterial!.Color.R, line.SharedMaterial.Color.G));
        // Fifty points over 490 m make 49 gaps of 10 m, so the second point is at Z = 10.
        Assert.Equal((50, 99.99f, 10), (line.Count, line[0].Y, line[1].Z));
        Assert.InRange(line[49].Y, -50.1f, -49.9f);
    }

    // A straight line is divided into pieces of the given length. A line shorter than two pieces isn't divided.
    [Theory]
    [InlineData(1f, 0.3f, 4)]
    [InlineData(0.5f, 0.3f, 2)]
    [InlineData(10f, 1f, 11)]
    [InlineData(10f, 0f, 2)]
    public void Smoothing_a_line_adds_evenly_spaced_points(float length, float segment, int nodes)
    {
        // A length of 1 holds three whole pieces of 0.3, which gives 4 points. A length of 0.5
        // holds only one, so just the ends remain. A piece length of 0 also leaves the line
        // undivided.
        var line = LineSmoother.SmoothLine([Vector3.Zero, new(0, 0, length)], segment);
        Assert.Equal(nodes, line.Length);
        Assert.Equal(length, line[^1].Z);
        // The pieces are stretched to fill the line evenly: with 4 points on a length of 1, they
        // are 1/3 long instead of 0.3.
        for (var i = 1; i < nodes; i++)
            Assert.Equal(length / (nodes - 1), line[i].Z - line[i - 1].Z, 0.01f);
    }

    [Fact]
    public void Road_line_starts_at_the_vehicle()
    {
        Trajectory ahead = null!;
        using var run = new LevelRun(s =>
        {
            var path = s.Object("Path").Add<RacePath>();
            // The path runs straight along Z up to 30 and then bends by 45 degrees. It lies at
            // 300, the height at which Fly places the vehicle.
            for (var i = 0; i < 5; i++)
                path.wayPoints.Add(new Vector3(i == 4 ? 10 : 0, 300, i * 10));
            ahead = s.Object("Ahead").Add<Trajectory>();
            ahead.lineRenderer = ahead.Object.Add<LineRenderer>();
            ahead.lineSegmentSize = 1;
        });
        run.Fly(new Vector3(0, 0, 10)).Step(0.5);
        ahead.RateAngle();
        // Here the vehicle is at about Z = 5 and the way ahead is straight, so the angle is close
        // to 0.
        Assert.InRange(Trajectory.AngleRating, 0, 1);
        run.Step(1);
        var line = ahead.lineRenderer!;
        Assert.Equal(20, line.Count);
        Assert.Equal(run.Body.Position.Z, line[0].Z, 1f);
        // The line is drawn 1 above the path.
        Assert.Equal(301, line[0].Y, 0.01f);
        run.Step(1.5);
        // After 3 s the vehicle is at about Z = 30. Only the last stretch of some 14 m remains, so
        // the line has fewer points than before.
        Assert.InRange(line.Count, 8, 17);
        ahead.RateAngle();
        // The bend is now right ahead, so the rating must be clearly higher.
        Assert.InRange(Trajectory.AngleRating, 20, 90);
    }

    // The slider on the screen steers the vehicle, and the wheel beside it shows how far the vehicle turns.
    [Fact]
    public void Steering_board_starts_and_steers_the_run()
    {
        RigidMoveUI board = null!;
        using var run = new LevelRun(
            s =>
            {
                var canvas = s.Element("Canvas");
                canvas.Add<Canvas>();
                board = s.Element("Board", canvas).Add<RigidMoveUI>();
                board.startGameOnFirstClick = true;
                board.slider = s.Element("Slider", canvas).Add<Slider>();
                board.middleObject = s.Element("Wheel", canvas).Transform;
                // These two wheels are alternatives to the middle object. At first only the middle
                // object is shown, and switching the type brings up another one.
                board.middleObjects = [s.Element("Wheel1", canvas).Transform, s.Element("Wheel2", canvas).Transform];
            },
            static v => v.Object.Add<RigidMoveOnInput>());
        Assert.Equal(
            (0, true, false),
            (board.testToggleValue, board.middleObject!.Object.ActiveSelf, board.middleObjects[1]!.Object.ActiveSelf)
        );
        board.TestToggleTypeSwitch();
        board.TestToggleTypeSwitch();
        Assert.Equal((1, true), (board.testToggleValue, board.middleObjects[0]!.Object.ActiveSelf));
        run.Pointer.Down(5, 5);
        run.Step(0.02);
        // Moving the slider under a pressed pointer counts as the first click, which starts the
        // run.
        board.slider!.Value = 0.5f;
        Assert.True(GameManager.inGameplay);
        // Called after the start, so that its settings for the body are the ones in force during
        // the flight.
        run.Fly(new Vector3(0, 0, 80)).Step(0.3);
        // The wheel is checked early, while the vehicle is still moving sideways.
        Assert.NotEqual(0, board.middleObject.LocalEuler.Z);
        run.Step(2);
        // The slider stands for a place across the road, not for a turning rate: 0.5 leads to X =
        // 2.5.
        Assert.Equal(2.5f, run.Body.Position.X, 0.1f);
        run.Pointer.Up();
    }
}
