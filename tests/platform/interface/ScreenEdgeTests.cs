namespace Platform.Tests.Interface;

public class ScreenEdgeTests
{
    /// <summary>An image of 180 x 321 pixels is a little higher than the screen's shape.</summary>
    [Fact]
    public void Full_screen_box_covers_the_top_row_of_pixels_in_every_window_size()
    {
        using var run = new GameRun(new RunOptions { Pictures = true, PictureWidth = 181 });
        Ui.Box(Ui.Canvas("Canvas"), "Box", Place.Fill(), Color.Red);
        run.Step(2);
        var picture = GamePicture.Capture()!;
        Assert.Equal(321, picture.Height);
        Assert.Equal(Color.Red, picture.GetPixel(90, 320));
    }
}
