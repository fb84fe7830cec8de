/*
 * Tests the maths of poses: Euler angles, the direction of rotations, changes of parent, flattened
 * parents, damping and curves. The tests call the maths and the transforms directly and never step
 * the run. Vectors are compared through Near, because rounding keeps them from matching exactly.
 */
namespace Platform.Tests.Core;

public sealed class PoseTests : IDisposable
{
    private readonly GameRun _run = new();

    public void Dispose() => _run.Dispose();

    private static void Near(Vector3 expected, Vector3 actual, float by = 0.001f) =>
        Assert.True(Vector3.Distance(expected, actual) < by, $"expected {expected}, got {actual}");

    /// <summary>
    /// Angles read back between 0 and 360, so -20 becomes 340. An x of 90 is the pole, where y and
    /// z turn about the same axis and can't be told apart.
    /// </summary>
    [Theory]
    [InlineData(-20, 0, 0, 340, 0, 0)]
    [InlineData(90, 0, 0, 90, 0, 0)]
    [InlineData(0, 270, 0, 0, 270, 0)]
    [InlineData(10, 200, 350, 10, 200, 350)]
    public void Euler_angles_read_back_as_set(float x, float y, float z, float rx, float ry, float rz) =>
        Near(new Vector3(rx, ry, rz), Maths.ToEuler(Maths.FromEuler(x, y, z)), 0.05f);

    [Fact]
    public void Rotations_are_left_handed_and_survive_conversion_to_euler_angles()
    {
        for (var i = 0; i < 200; i++)
        {
            // Compares rotations and not angles, since different angles can mean the same
            // rotation: (100, 0, 0) equals (80, 180, 180).
            var q = Maths.FromEuler(Chance.Range(-360f, 360f), Chance.Range(-360f, 360f), Chance.Range(-360f, 360f));
            Assert.True(Maths.Angle(q, Maths.FromEuler(Maths.ToEuler(q))) < 0.2f);
        }
        // A positive turn about y takes forward to the right, and one about x takes it down. The
        // direction (3, 0, 4) has length 5, which gives 0.6 and 0.8.
        Near(Vector3.UnitX, Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(0, 90, 0)));
        Near(-Vector3.UnitY, Vector3.Transform(Vector3.UnitZ, Maths.FromEuler(90, 0, 0)));
        Near(new Vector3(0.6f, 0, 0.8f), Vector3.Transform(Vector3.UnitZ, Maths.LookRotation(new Vector3(3, 0, 4))));
    }

    [Fact]
    public void Changing_the_parent_keeps_the_world_pose()
    {
        var parent = new SceneObject("Parent").Transform;
        parent.SetPose(new Vector3(3, 4, 5), Maths.FromEuler(10, 70, 30));
        parent.LocalScale = new Vector3(2);
        var child = new SceneObject("Child").Transform;
        child.SetPose(new Vector3(-1, 2, 8), Maths.FromEuler(40, 5, 60));
        // A point away from the child's origin also shows errors in rotation and scale, not just
        // in position.
        var point = child.ToWorld(new Vector3(1, 1, 1));
        child.SetParent(parent);
        Near(point, child.ToWorld(new Vector3(1, 1, 1)));
        parent.Position = Vector3.Zero;
        // The parent moved from (3, 4, 5) to zero, and the child must follow by exactly that much.
        Near(point - new Vector3(3, 4, 5), child.ToWorld(new Vector3(1, 1, 1)));
        child.SetParent(null);
        // Under a parent of scale 2 the child's local scale had to shrink to keep its size; set
        // free, it must be 1 again.
        Near(Vector3.One, child.LocalScale);
    }

    [Fact]
    public void Flattened_parent_flattens_along_its_own_axis()
    {
        var pivot = new SceneObject("Pivot").Transform;
        pivot.Rotation = Maths.FromEuler(0, 0, 30);
        pivot.LocalScale = new Vector3(1, 0.15f, 1);
        var car = new SceneObject("Car", pivot.Object).Transform;
        car.LocalRotation = Maths.FromEuler(25, 40, 0);
        var up = pivot.Up;
        foreach (var corner in new[] { new Vector3(1, 1, 1), new Vector3(-2, 1, 0.5f) })
        {
            // The corner as it would lie without flattening. The parent's scale applies after the
            // child's rotation, so only the part along the pivot's up axis shrinks to 0.15.
            var turned = Vector3.Transform(corner, pivot.Rotation * car.LocalRotation);
            Assert.Equal(Vector3.Dot(turned, up) * 0.15f, Vector3.Dot(car.ToWorld(corner), up), 4);
        }
    }

    [Fact]
    public void Smooth_damp_reaches_the_target_without_overshooting()
    {
        float value = 0, speed = 0;
        for (var i = 0; i < 120; i++)
        {
            value = Maths.SmoothDamp(value, 10, ref speed, 0.3f, Time.RealDelta);
            Assert.InRange(value, 0, 10);
        }
        Assert.Equal(10, value, 1);
        // A time step of 0 must leave the value alone, even with a new target.
        Assert.Equal(value, Maths.SmoothDamp(value, 0, ref speed, 0.3f, 0));
    }

    [Fact]
    public void Curves_hold_or_repeat_beyond_their_ends_and_use_weighted_tangents()
    {
        var plain = new Curve(new CurveKey(0, 0, 0, 2), new CurveKey(1, 1, 0, 0));
        // Halfway, the rise from 0 to 1 gives 0.5 and the outgoing slope of 2 adds 2 · 0.125 =
        // 0.25.
        Assert.Equal(0.75f, plain.At(0.5f), 4);
        Assert.Equal((0f, 1f), (plain.At(-3), plain.At(9)));
        plain.Ends = CurveEnd.Repeat;
        // When repeating, -0.75 lands on 0.25 of the previous round.
        Assert.Equal(plain.At(0.25f), plain.At(-0.75f), 4);
        var weighted = new Curve(new CurveKey(0, 0, 0, 0, null, 0.9f), new CurveKey(1, 1, 0, 0, 0.1f));
        // Unweighted flat tangents would give 0.5 here; the weight of 0.9 holds the curve near its
        // first key for longer.
        Assert.True(weighted.At(0.5f) < 0.3f);
        // A curve without keys gives 0, and a constant one its value at times far outside its
        // keys.
        Assert.Equal((0f, 5f), (new Curve().At(1), Curve.Constant(5).At(9)));
    }
}
