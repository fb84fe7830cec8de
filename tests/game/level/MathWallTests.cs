/*
 * Tests the walls that change the shared multiplier, first as plain arithmetic and then as volumes
 * in a level. The first test calls DoMath directly on the controller and checks both the stored
 * value and the change that the static event reports. The second one builds a row of two trigger
 * walls under a controller and moves a vehicle into both at once. Both tests read the result from
 * the static MultiplierValue, so the controller has to be loaded before anything is checked.
 */
using static Game.MathMultiplierController;

namespace Game.Tests.Level;

public class MathWallTests
{
    /// <summary>
    /// Division rounds to the nearest integer, and a half goes to the even neighbour: 7 / 2 = 3.5
    /// gives 4, but 5 / 2 = 2.5 gives 2. Subtraction stops at zero, so 4 - 10 gives 0.
    /// </summary>
    [Theory]
    [InlineData(7, MathActionEnum.divide, 2, 4)]
    [InlineData(5, MathActionEnum.divide, 2, 2)]
    [InlineData(10, MathActionEnum.divide, 3, 3)]
    [InlineData(4, MathActionEnum.subtract, 10, 0)]
    [InlineData(4, MathActionEnum.multiply, 3, 12)]
    [InlineData(4, MathActionEnum.add, 9, 13)]
    public void Math_walls_change_the_multiplier(int before, MathActionEnum action, int operand, int after)
    {
        using var run = FreshRun.Start();
        run.Load(static s => s.Object("Walls").Add<MathMultiplierController>());
        run.Step();
        MathMultiplierController.Instance!.AddCustomValue(before);
        var told = (0, 0);
        void Hear(int from, int to) => told = (from, to);
        MultiplierValueChangedEvent += Hear;
        MathMultiplierController.Instance.DoMath(new(action, operand));
        // The event is static and would keep the handler beyond this test, so it is removed before
        // an assertion can fail.
        MultiplierValueChangedEvent -= Hear;
        Assert.Equal((before, after), told);
        Assert.Equal(after, MultiplierValue);
    }

    // The vehicle touches two walls at once. Only the nearer one takes effect, and only once. Other objects have no effect on the walls.
    [Fact]
    public void Vehicle_takes_the_nearest_wall_of_a_row()
    {
        var walls = new List<MathWall>();
        using var run = new LevelRun(s =>
        {
            var controller = s.Object("Walls", at: new(0, 300, 20));
            var row = s.Object("Row", controller).Add<MathWallRow>();
            // The walls are 6 wide and centred at -3 and 3, so they meet at x = 0. A vehicle at x
            // = 0.4 is 2.6 from the second centre and 3.4 from the first, which makes walls[1] the
            // nearer one.
            foreach (var x in (float[])[-3, 3])
            {
                var wall = s.Object("Wall", row.Object, new(x, 0, 0));
                var box = wall.Add<BoxCollider>();
                box.Size = new(6, 10, 1);
                box.IsTrigger = true;
                s.Object("Text", wall).Add<TextMesh>();
                walls.Add(wall.Add<MathWall>());
            }
            controller.Add<MathMultiplierController>();
            var prop = s.Object("Prop", at: new(0, 300, 20));
            prop.Add<BoxCollider>();
            prop.Add<Body>().UseGravity = false;
        });
        // The text must show an addition from +5 to +20.
        Assert.All(walls, static wall => Assert.Matches("^\\+([5-9]|1[0-9]|20)$", wall.wallIndicator!.Text));
        run.Fly(new Vector3(0, 0, 40));
        run.Body.Position = new Vector3(0.4f, 300, 0);
        run.Step(1);
        Assert.Equal(walls[1].mathActionParams!.mathValue, MultiplierValue);
        Assert.False(walls[0].Object.Active);
    }

    // A vehicle that enters one portal comes out of the other one, turned by the angle between the portals. It doesn't enter the second
    // portal again at once.
    [Fact]
    public void Portal_turns_the_vehicle_and_its_velocity()
    {
        using var run = new LevelRun(static s =>
        {
            var entrance = LevelRun.AddVolume(s, new(0, 300, 20), new(10, 10, 1)).Add<Teleport>();
            var exit = LevelRun.AddVolume(s, new(100, 300, 0), new(10, 10, 10)).Add<Teleport>();
            exit.Transform.Euler = new Vector3(0, 90, 0);
            entrance.ConnectedTeleport = exit;
            exit.ConnectedTeleport = entrance;
        });
        run.Fly(new Vector3(0, 0, 30)).Step(1);
        Assert.Equal(30, run.Body.Velocity.X, 0.3f);
        Assert.Equal(1, run.Vehicle.Transform.Forward.X, 0.05f);
        Assert.InRange(run.Body.Position.X, 105, 130);
    }
}
