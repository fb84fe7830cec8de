using GameContent;

namespace Content.Tests.Scenes;

public class BullseyeTests
{
    /// <param name="right">Distance from the disc's middle to the right, as a fraction of the disc's radius.</param>
    /// <param name="up">Distance from the disc's middle upward, as a fraction of the disc's radius.</param>
    /// <param name="onRoad">Whether the vehicle drives to the target. It is never too low then.</param>
    [Theory]
    [InlineData(0.95f, -1.05f, 1, 0)]
    [InlineData(-0.95f, -1.05f, -1, 0)]
    [InlineData(0.4f, -1.05f, 0, -1)]
    [InlineData(0.95f, -1.5f, 0, -1)]
    [InlineData(0.95f, -1.5f, 1, 0, true)]
    public void Vehicle_that_misses_diagonally_is_too_low_only_if_it_is_far_below(
        float right,
        float up,
        int sideways,
        int above,
        bool onRoad = false
    )
    {
        using var run = FreshRun.Start();
        run.Load(static s => s.Object("Target"));
        var place = new Vector3(right, up, 0) * Bullseye.Size / 2 + new Vector3(0, Bullseye.Middle, 0);
        var miss = Bullseye.MissOf(Search.Named("Target")!.Transform, place, onRoad);
        Assert.Equal((sideways, above), (Math.Sign(miss.X), Math.Sign(miss.Y)));
    }

    [Fact]
    public void Distance_of_a_diagonal_miss_is_the_gap_to_the_rim()
    {
        using var run = FreshRun.Start();
        run.Load(static s => s.Object("Target"));
        // Seen from the middle, the vehicle is 1.5 times as far away as the rim.
        var place = new Vector3(1.2f, 0.9f, 0) * Bullseye.Size / 2 + new Vector3(0, Bullseye.Middle, 0);
        var miss = Bullseye.MissOf(Search.Named("Target")!.Transform, place);
        Assert.Equal(Bullseye.Size / 4, miss.X, 0.001f);
        Assert.Equal(0, miss.Y);
    }

    [Fact]
    public void Distance_of_a_near_miss_is_true_for_large_targets()
    {
        using var run = FreshRun.Start();
        run.Load(static s => s.Object("Target").Transform.LocalScale = new Vector3(1.7f));
        var target = Search.Named("Target")!.Transform;
        var rim = target.ToWorld(new Vector3(Bullseye.Size / 2, Bullseye.Middle, 0));
        Assert.Equal(1, Bullseye.MissOf(target, rim + new Vector3(0.4f, 0, 0)).X, 0.001f);
        Assert.Equal(1.4f, Bullseye.MissOf(target, rim + new Vector3(1.4f, 0, 0)).X, 0.001f);
    }
}
