namespace Platform.Tests.Core;

public sealed class FramePaceTests
{
    // Test data: milliseconds per drawn frame, and what is expected after ten seconds: the number of game frames, the largest number of
    // game frames between two drawn frames, and the seconds that were skipped.
    [Theory]
    [InlineData(50, 600, 3, 0)]
    [InlineData(16.4, 610, 1, 0)]
    [InlineData(7, 600, 1, 0)]
    [InlineData(200, 300, 6, 5)]
    public void Game_speed_does_not_depend_on_the_display_s_frame_rate(double picture, int frames, int max, double lost)
    {
        var pace = new FramePace();
        int ran = 0, highest = 0;
        var dropped = 0.0;
        for (var i = 1; i <= 10_000 / picture + 1e-9; i++)
        {
            var due = pace.FramesDue(i * picture / 1000, out var now);
            ran += due;
            highest = Math.Max(highest, due);
            dropped += now;
        }
        Assert.InRange(ran, frames - 1, frames);
        Assert.Equal(max, highest);
        Assert.Equal(lost, dropped, 6);
    }
}
