using System.Numerics;
using Game;
using GameContent;
using Palvane.Engine;

namespace Content.Tests.Scenes;

/// <summary>
/// Tests the backstop, which stops vehicles that fall short of the target. A vehicle may bounce off the backstop, but must not fly over
/// it. In levels without a backstop, the vehicle lands among the objects below the target.
/// </summary>
public class BackstopTests
{
    public static TheoryData<int> Places => [.. Levels.Places];

    [Theory]
    [MemberData(nameof(Places))]
    public void Backstop_holds_a_vehicle_that_comes_in_too_low(int level)
    {
        using var run = FreshRun.Start(new RunOptions { Content = Product.Content(), Hooks = Product.Hooks(), Seed = 5 });
        Product.ChooseLevel(level);
        Preferences.Set("attemptsEndCounter", 5);
        Preferences.Set("engineUpgradeIndex", 60);
        Preferences.Set("tiresUpgradeIndex", 60);
        run.Load("Main");
        Assert.True(run.StepUntil(static () => GameManager.Instance is { IsInited: true }, seconds: 10));
        run.Step(30);
        run.Pointer.Down(540, 900);
        Assert.True(run.StepUntil(static () => NewCarCounterManager.Instance!.CarScript!.afterJump, seconds: 30));
        var wall = Search.First<YieldingWall>();
        var body = NewCarCounterManager.Instance!.CarScript!.Rigid;
        var place = SceneTarget.Ins!.Transform.Position with { Y = 0 };
        // Wait until no wave or wind carries the vehicle. After that, place it high in the air, clear of anything that it has just touched.
        Assert.True(run.StepUntil(() => body.Position.Z > place.Z * 0.5f, seconds: 10));
        body.Get<RigidMoveOnInput>()!.Enabled = false;
        body.Position = body.Position with { Y = 150 };
        run.Step(8);
        var (height, front, speed) =
            wall != null
                ? (Math.Min(0.6f * wall.Transform.ToWorld(new Vector3(0, Bullseye.Foot, 0)).Y, wall.face.top - 0.2f), wall.front, wall.fast)
                : (1, -24, 8);
        body.Position = place + new Vector3(2, height, front - 6);
        body.Rotation = Quaternion.Identity;
        body.Velocity = new Vector3(0, 0, speed);
        body.Spin = Vector3.Zero;
        // Without a wall, a vehicle could drive on into the target by its boost.
        if (wall == null)
            run.Pointer.Up();
        // Allow more time in low gravity, where the vehicle bounces for longer.
        var soon = 9 * MathF.Sqrt(Course.EarthGravity / PhysicsWorld.Gravity.Y);
        Assert.True(run.StepUntil(static () => BoardManager.Instance!.CurrentBoardIs(Board.resultPage), soon));
        Assert.False(GameManager.win);
        Assert.InRange(body.Position.Z, place.Z + front - 8, place.Z);
        Assert.Empty(run.Failures);
    }
}
