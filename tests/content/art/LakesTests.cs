using GameContent;

namespace Content.Tests.Art;

public class LakesTests
{
    [Fact]
    public void Vehicles_come_down_beside_the_way_as_if_there_were_no_lake()
    {
        var (dry, wet) = (new Landscape { Height = static (_, _) => 1 }, new Landscape { Height = static (_, _) => 1, Lakes = new Lakes(-50, 400, static _ => 50) });
        Assert.Equal(dry.Solid("dry").Vertices, wet.Solid("wet").Vertices);
        Assert.Contains(wet.Pieces("wet").SelectMany(static piece => piece.Vertices), static point => point.Y < -1);
        Assert.DoesNotContain(wet.Pieces("wet").SelectMany(static piece => piece.Vertices), static point => Math.Abs(point.X) < 42 && point.Y < 1);
    }
}
