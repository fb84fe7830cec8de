namespace Platform.Tests.Drawing;

/// <summary>A run whose frames are drawn off screen at 180 x 320 pixels.</summary>
internal sealed class Picture : IDisposable
{
    private readonly GameRun _run = new(new RunOptions { Pictures = true, PictureWidth = 180 });
    private Texture _last = null!;

    public Picture(Action<SceneBuilder> build, int quality = 0)
    {
        Quality.Level = quality;
        _run.Load(build);
        Draw();
    }

    public GameRun Run => _run;

    public void Draw()
    {
        _run.Step();
        _last = GamePicture.Capture()!;
        Assert.NotNull(_last);
        Assert.Equal("", Gpu.TakeError());
    }

    /// <summary>The mean colour of a small area. Positions go from 0 to 1, starting at the lower left.</summary>
    public Color At(float x, float y) => Mean(_last, x, y);

    public static Color Mean(Texture picture, float x, float y)
    {
        var sum = new Color(0, 0, 0, 0);
        for (var i = -2; i <= 2; i++)
            for (var j = -2; j <= 2; j++)
                sum += picture.GetPixel((int)(x * picture.Width) + i, (int)(y * picture.Height) + j);
        return sum * (1 / 25f);
    }

    /// <summary>Adds a camera that looks along +z from z = -10 and shows an area of 5.6 x 10 units.</summary>
    public static Camera AddCamera(SceneBuilder s, string name = "Camera")
    {
        var camera = s.Object(name, at: new(0, 0, -10)).Add<Camera>();
        camera.Orthographic = true;
        camera.HalfHeight = 5;
        camera.Clear = CameraClear.Color;
        camera.ClearColor = Color.Black;
        return camera;
    }

    public static Material Flat(Color color) => new Surface { Light = SurfaceLight.Unlit, Color = color, Fog = false }.Make("flat");

    public static Mesh Cube =>
        ContentStore.Shared(
            "test cube",
            static () =>
                new MeshBuilder { Variation = 0 }
                    .Box(default, Vector3.One)
                    .Build("cube")
        );

    public static MeshRenderer AddCube(SceneBuilder s, Vector3 at, Color color, float size = 1)
    {
        var renderer = s.Object("Cube", at: at, scale: new(size)).Add<MeshRenderer>();
        return renderer.Show(Cube, Flat(color));
    }

    public static bool IsRed(Color c) => c.R > 0.5f && c.G < 0.3f && c.B < 0.3f;
    public static bool IsGreen(Color c) => c.G > 0.5f && c.R < 0.3f && c.B < 0.3f;
    public static bool IsBlue(Color c) => c.B > 0.5f && c.R < 0.3f && c.G < 0.3f;
    public static bool IsBlack(Color c) => c.R < 0.05f && c.G < 0.05f && c.B < 0.05f;

    public void Dispose() => _run.Dispose();
}
