using GameContent;

namespace Content.Tests.Race;

public class TrackKindTests
{
    /// <summary>The result screen shows a beaten vehicle from the near side of the track.</summary>
    [Fact]
    public void Nothing_high_stands_on_the_near_side_where_vehicles_sink()
    {
        var deep = TrackKinds.All.Where(static kind => kind.RestHeight < -1).ToArray();
        Assert.NotEmpty(deep);
        Assert.All(deep, static kind => Assert.DoesNotContain(kind.Scenery.Vertices, static point => point is { Y: > 0, Z: < -3 }));
    }
}
