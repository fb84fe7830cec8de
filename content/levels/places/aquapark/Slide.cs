namespace GameContent;

/// <summary>
/// Water that runs down the ramp and falls over its end, and a conveyor belt beside it that carries swim rings back up.
/// </summary>
internal static class Slide
{
    public static void Build(SceneBuilder s, SceneObject scenery, RampLine ramp)
    {
        var line = ramp.Points();
        var water = Array.ConvertAll(line[8..], static point => point + new Vector3(0, 0.09f, 0));
        var lip = water[^1];
        var slide = s.Object("Slide", scenery);
        var stream = WaterPaints.Threads(0.6f, 0.08f);
        // Draw the water before the things on it, such as the vehicle's shadow.
        stream.Queue = 2999;
        // Things below the ramp stay visible through the falling water.
        var falls = WaterPaints.Threads(0.45f, 0.16f);
        // Use broad streaks. At take-off, the camera looks through the water from close by, where thin streaks would look like scratches.
        falls.MainTextureScale = new Vector2(1.6f, 0.11f);
        var flow = slide.Add<WaterUVAnim>();
        // A negative speed lets the water run down the slide.
        flow.speed = new Vector2(0, -0.5f);
        flow.useVehicleSpeed = true;
        flow.vehicleSpeedMultiplier = 0.03f;
        flow.renderers = [Show("Water", water, ramp.Width - 1.2f, stream)];
        Vector3[] drop =
        [
            lip + new Vector3(0, 0, 0.3f),
            lip + new Vector3(0, -0.8f, 1.3f),
            lip + new Vector3(0, -2.6f, 2),
            lip + new Vector3(0, -5.5f, 2.5f),
        ];
        flow.renderers2 = [Show("Falls", drop, ramp.Width - 1.2f, falls)];
        flow.rendererOffset2 = new Vector2(0.37f, 0);
        AddBelt(s, slide, line, ramp.Width / 2 + 2.2f);

        Renderer Show(string name, Vector3[] points, float width, Material paint)
        {
            var mesh = s.Shared("mesh aquapark " + name, () => new MeshBuilder { Variation = 0 }.Ribbon(points, width).Build(name));
            var shown = s.Put(name, mesh, paint, slide).Get<MeshRenderer>()!;
            shown.CastsShadow = false;
            return shown;
        }
    }

    private static void AddBelt(SceneBuilder s, SceneObject slide, Vector3[] line, float side)
    {
        var points = Array.ConvertAll(line, point => point + new Vector3(side, 0.5f, 0));
        var belt = s.Put(
            "Belt",
            s.Shared(
                "mesh aquapark belt",
                () =>
                    new MeshBuilder { Variation = 0 }
                        .Ribbon(points, 1.8f)
                        .Build("belt")
            ),
            Rubber,
            slide
        );
        // The conveyor belt runs uphill.
        belt.Add<TrackScroll>().scrollspeed = 0.35f;
        s.Put("BeltFrame", s.Shared("mesh aquapark belt frame", () =>
        {
            var mesh = new MeshBuilder(461) { Variation = 0.03f }.Paint(Palette.SteelBlue);
            foreach (var edge in (ReadOnlySpan<float>)[-1, 1])
                mesh.Ribbon(Array.ConvertAll(points, point => point + new Vector3(edge, 0.12f, 0)), 0.24f, 0.5f);
            return mesh.Build("belt frame");
        }), Paints.Matte, slide);
    }

    /// <summary>Rubber with ribs across the belt. The first texture coordinate runs along the belt.</summary>
    private static Material Rubber => ContentStore.Shared("belt", static () =>
    {
        var picture = new Texture(16, 16) { Name = "belt" };
        for (var y = 0; y < 16; y++)
            for (var x = 0; x < 16; x++)
                picture.SetPixel(x, y, x % 8 < 2 ? Palette.Yellow : Palette.Dark);
        picture.Apply();
        return new Surface { Colors = SurfaceColor.Material, Texture = picture }.Make("belt");
    });
}
