using GameContent;

namespace Content.Tests.Art;

public class LakesTests
{
    [Fact]
    public void Lakes_change_the_look_of_the_land_but_not_its_collider()
    {
        var dry = new Landscape { Height = static (_, _) => 1 };
        var wet = new Landscape { Height = static (_, _) => 1, Lakes = new Lakes(-50, 400, static _ => 50) };
        Assert.Equal(dry.Solid("dry").Vertices, wet.Solid("wet").Vertices);
        Assert.Contains(wet.Pieces("wet").SelectMany(static piece => piece.Vertices), static point => point.Y < -1);
        Assert.DoesNotContain(
            wet.Pieces("wet").SelectMany(static piece => piece.Vertices),
            static point => Math.Abs(point.X) < 42 && point.Y < 1
        );
    }

    [Fact]
    public void Giant_scenery_stands_in_a_lake_and_not_above_it()
    {
        using var run = FreshRun.Start();
        var land = new Landscape { Height = static (_, _) => 1, Lakes = new Lakes(-50, 400, static _ => 0) };
        run.Load(s => WashingDay.Fields.Adorn(s, s.Object("Scenery"), land, 300));
        var giants = Search.All<MeshRenderer>().Where(static thing => thing.Name == "Giant").ToArray();
        Assert.NotEmpty(giants);
        Assert.All(giants, static giant => Assert.InRange(giant.Transform.Position.Y, -5, -0.8f));
    }
}
