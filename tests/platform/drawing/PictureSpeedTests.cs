namespace Platform.Tests.Drawing;

public sealed class PictureSpeedTests
{
    [Theory]
    [InlineData(16.7, 16.7, 1, false)]
    [InlineData(33.3, 33.3, 1, false)]
    [InlineData(27, 16.7, 0.8f, false)]
    [InlineData(40, 0, 0.65f, false)]
    [InlineData(62, 16.7, 0.65f, true)]
    public void Slow_graphics_card_gets_a_lower_resolution_or_quality_and_keeps_it(double taken, double display, float size, bool plain)
    {
        using var run = new GameRun();
        Draw(taken);
        Assert.Equal((size, plain), (PictureSpeed.Size, PictureSpeed.IsTooLow));
        // Each scene sets the current quality again. That must not reset the measurement.
        Quality.Level = 1;
        Draw(10);
        Assert.Equal((size, plain), (PictureSpeed.Size, PictureSpeed.IsTooLow));
        // Choosing another quality starts a new measurement.
        Quality.Level = 0;
        Assert.Equal((1, false), (PictureSpeed.Size, PictureSpeed.IsTooLow));

        void Draw(double milliseconds)
        {
            for (var i = 0; i < 200; i++)
                PictureSpeed.Take(milliseconds * (i == 0 ? 1 : PictureSpeed.Size * PictureSpeed.Size), display);
        }
    }

    [Fact]
    public void Low_quality_starts_only_after_its_shaders_are_compiled_one_by_one()
    {
        SurfaceLight[] lights = [SurfaceLight.Unlit, SurfaceLight.Lambert, SurfaceLight.BlinnPhong];
        using var picture = new Picture(s =>
        {
            Picture.AddCamera(s);
            foreach (var light in lights)
                Picture.AddCube(s, default, Color.Red).SharedMaterial = new Surface { Light = light, Color = Color.Red }.Make("paint");
        }, quality: 1);
        while (!PictureSpeed.IsTooLow)
            PictureSpeed.Take(62, 0);
        var pictures = 0;
        var made = GpuProgram.CompileTime;
        for (; !PictureSpeed.IsPlain; pictures++)
        {
            Assert.True(pictures < 100);
            made = GpuProgram.CompileTime;
            picture.Draw();
        }
        Assert.Equal(made, GpuProgram.CompileTime);
        Assert.True(pictures > lights.Length, $"{pictures} pictures");
        Assert.True(Picture.IsRed(picture.At(0.5f, 0.5f)));
    }
}
