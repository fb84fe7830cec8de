/*
 * Checks the sums behind wheels: spring rates, the two angles of a steered pair, and the angle
 * toward a point. The steering tests load a car into a fresh run and call the steering methods
 * directly, without stepping the game.
 */
namespace Game.Tests.Vehicles;

public class WheelSumsTests
{
    /// <summary>
    /// The rate is 400 · 10² = 40 000, and the damping 2 · 0.8 · √(40 000 · 400) = 6 400.
    /// </summary>
    [Fact]
    public void Spring_rates_follow_from_frequency_and_damping() =>
        Assert.Equal((40_000f, 6_400f), EasySuspension.SpringFor(400, 10, 0.8f));

    /// <summary>
    /// The axles are 2.5 apart and the wheels 1.5. A command of 30 gives a radius of 2.5 / tan 30°
    /// = 4.33, and the angles atan(2.5 / (4.33 ∓ 0.75)) = 34.93 and 26.20.
    /// </summary>
    [Theory]
    [InlineData(30, 34.93f, 26.20f)]
    [InlineData(-30, -34.93f, -26.20f)]
    [InlineData(0, 0, 0)]
    public void Inner_wheel_turns_more(float command, float left, float right)
    {
        using var run = FreshRun.Start();
        CarWheelsSteering steering = null!;
        run.Load(s =>
        {
            steering = s.Object("Car").Add<CarWheelsSteering>();
            steering.wheels = Array.ConvertAll(
                (Vector3[])[new(-0.75f, 0, 1.25f), new(0.75f, 0, 1.25f), new(-0.75f, 0, -1.25f), new(0.75f, 0, -1.25f)],
                place => s.Object("Wheel", steering.Object, place).Add<WheelCollider>());
            // The first two places are those with z = 1.25, the front pair.
            steering.steerWheels = steering.wheels[..2];
        });
        steering.ApplySteer(command);
        Assert.Equal(left, steering.wheels[0].SteerAngle, 0.01f);
        Assert.Equal(right, steering.wheels[1].SteerAngle, 0.01f);
    }

    // The wheels turn toward a point ahead of the vehicle, to its right or behind it, as far as they can.
    [Theory]
    [InlineData(0, 10, 0)]
    [InlineData(10, 0, 40)]
    [InlineData(-10, 0, -40)]
    public void Wheels_steer_toward_a_point(float x, float z, float angle)
    {
        using var run = FreshRun.Start();
        CarWheelsSteering steering = null!;
        run.Load(s => steering = s.Object("Car").Add<CarWheelsSteering>());
        Assert.Equal(angle, steering.SteerAngle(new Vector3(x, 0, z)), 0.01f);
        // The point is given in world space, so after a half turn (0, 0, 10) lies straight behind.
        // That gives the full 40, not 0.
        steering.Transform.Euler = new Vector3(0, 180, 0);
        Assert.Equal(x > 0 ? -40 : 40, steering.SteerAngle(new Vector3(x, 0, 10)), 0.01f);
    }
}
