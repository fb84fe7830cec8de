using System.Globalization;

namespace Bench;

internal static class DrawBenches
{
    private const int Materials = 20;

    /// <summary>
    /// Measures drawing N turning cubes: each with its own mesh and so its own draw call, then all with one mesh, then in high quality with
    /// shadows. Without a graphics card, the environment variable LP_NO_RAST=1 skips drawing the pixels.
    /// </summary>
    public static Measurement Draw(int n)
    {
        var separate = Measure(n, shared: false, level: 0);
        var instanced = Measure(n, shared: true, level: 0);
        var full = Measure(n, shared: true, level: 1);
        return separate with
        {
            More = string.Create(
                CultureInfo.InvariantCulture,
                $"{separate.More} instanced_ms={instanced.Median:0.###} with_shadows_ms={full.Median:0.###}"
            ),
        };
    }

    private static Measurement Measure(int n, bool shared, int level)
    {
        using var run = new GameRun(new RunOptions { Pictures = true, PictureWidth = 720 });
        run.Load(s => Build(s, n, shared));
        Quality.Level = level;
        Draw(60);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Draw(20);
        var allocated = (GC.GetAllocatedBytesForCurrentThread() - before) / 20;
        return Benches.Measure(120, () => Draw(1)) with { More = $"bytes_per_frame={allocated}" };

        void Draw(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                run.Step();
                GamePicture.Draw();
                Gpu.Finish();
            }
        }
    }

    private static void Build(SceneBuilder s, int n, bool shared)
    {
        s.Object("Sun").Add<Light>().BecomeSun();
        var camera = s.Object("Camera", at: new Vector3(0, 30, -40), euler: new Vector3(35, 0, 0)).Add<Camera>();
        camera.Object.Tag = Camera.MainTag;
        var materials = new Material[Materials];
        for (var i = 0; i < Materials; i++)
            materials[i] = new Surface { Color = new Color(i / 20f, 0.5f, 1 - i / 20f) }.Make("cube");
        var cube = Cube();
        var side = (int)Math.Ceiling(Math.Sqrt(n));
        for (var i = 0; i < n; i++)
        {
            var thing = s.Object("Cube", at: new Vector3(i % side - side / 2f, 0, i / side - side / 2f), scale: new Vector3(0.6f));
            thing.Add<Spinner>();
            thing.Add<MeshRenderer>().Show(shared ? cube : Cube(), materials[i % Materials]);
        }
    }

    private static Mesh Cube() => new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("cube");
}
