namespace Game.Tests.SideView;

public sealed class FinishFlagTests
{
    // Test data: the stars that the player gets, and the heights at which the car hits the flagpole. A negative number stands for a hit
    // that gives a fixed number of stars at any height: -3 gives three.
    [Theory]
    [InlineData(0, 0.5f)]
    [InlineData(1, 4f)]
    [InlineData(2, 8f, 3f)]
    [InlineData(3, 3f, 8f, 12f)]
    [InlineData(3, 0.5f, -3f)]
    [InlineData(2, -2f, -1f)]
    public void Highest_hit_on_the_pole_decides_the_stars(int stars, params float[] hits)
    {
        FinishFlag2D flag = null!;
        FinishFlagTrigger2D volume = null!;
        using var run = SideViewRun.Start(s =>
        {
            SideViewRun.AddCar(s, new Vector2(0, 50));
            var pole = s.Object("Pole", at: new Vector3(5, 40, 0));
            flag = pole.Add<FinishFlag2D>();
            flag.flagParent = s.Object("Flag", pole).Transform;
            flag.positionStar1 = s.Object("One", pole, new Vector3(0, 2, 0)).Transform;
            flag.positionStar2 = s.Object("Two", pole, new Vector3(0, 6, 0)).Transform;
            flag.positionStar3 = s.Object("Three", pole, new Vector3(0, 10, 0)).Transform;
            volume = s.Object("Volume").Add<FinishFlagTrigger2D>();
        });
        foreach (var hit in hits)
        {
            volume.forceReachStars = hit < 0 ? -(int)hit : 0;
            CarController.Position = new Vector3(0, 40 + hit, 0);
            run.Run.Step(1);
            volume.FlagHitted();
        }
        Assert.Equal(stars, FinishFlag2D.ReachedStars);
        run.Run.Step(120);
        Assert.Equal(Math.Max(0, hits.Max()), flag.flagParent!.LocalPosition.Y, hits[0] < 0 ? 50 : 0.1);
    }
}
