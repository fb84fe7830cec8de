using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

public class LandmarkTests
{
    /// <summary>A disc in place of the target wouldn't reach these places, which are relative to the target's middle.</summary>
    [Theory]
    [InlineData("Pellamar", 4.6f, -7.4f, 0)]
    [InlineData("Ithrane", 6.5f, -7.4f, 0)]
    [InlineData("Gorvatch", 0, -6.5f, -3.5f)]
    [InlineData("Dunevro", 7, -6, 0)]
    [InlineData("Bexhal", 7.6f, -6, 0)]
    [InlineData("Wendral", 0, -6.5f, -2.5f)]
    public void Vehicle_in_the_lower_part_of_a_target_has_hit_it(string edition, float right, float up, float ahead)
    {
        using var run = WaitingRun.Start(edition, runs: 4);
        run.Pointer.Down(540, 900);
        var vehicle = NewCarCounterManager.Instance!.CarScript!;
        Assert.True(run.StepUntil(() => vehicle.afterJump, seconds: 30));
        var place = SceneTarget.Ins!.Transform.ToWorld(new Vector3(right, Bullseye.Middle + up, ahead));
        for (var i = 0; i < 5; i++)
        {
            vehicle.Rigid.Position = place;
            run.Step();
        }
        Assert.True(GameManager.win);
    }
}
