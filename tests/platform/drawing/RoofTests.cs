namespace Platform.Tests.Drawing;

public class RoofTests
{
    private static readonly Roof Slope = new([new(0, 30, -40), new(0, 10, -20), new(0, 5, 0)], 4);

    [Theory]
    [InlineData(0, 33, -40, true)]
    [InlineData(3.5f, 24, -30, true)]
    [InlineData(0, 12, -1, true)]
    [InlineData(0, 19, -30, false)] // below it
    [InlineData(5, 40, -30, false)] // beside it
    [InlineData(0, 40, -41, false)] // behind it
    [InlineData(0, 12, 0, false)] // past its end
    public void Roof_hides_objects_below_it_only_from_cameras_above_it(float x, float y, float z, bool hides) =>
        Assert.Equal(hides, Slope.HidesFrom(new Vector3(x, y, z)));
}
