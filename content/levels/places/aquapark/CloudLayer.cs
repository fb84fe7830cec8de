/*
 * Hangs one large flat sheet over the course and scrolls a computed cloud picture across it. Veil
 * maps the picture by position, Cloud paints it with transparent gaps, and Build joins them and
 * sets the drift. The drift shows no seam only because the picture repeats exactly.
 */
namespace GameContent;

/// <summary>A thin layer of cloud, high in the sky.</summary>
internal static class CloudLayer
{
    public static void Build(SceneBuilder s, SceneObject scenery)
    {
        var sheet = s.Put("Veil", s.Shared("mesh veil", Veil), Cloud, scenery, new Vector3(0, 210, 250));
        sheet.Get<MeshRenderer>()!.CastsShadow = false;
        var drift = sheet.Add<ScrollUV_Clouds>();
        drift.horizontalScrollSpeed = 0.006f;
        drift.verticalScrollSpeed = 0.01f;
    }

    private static Mesh Veil()
    {
        // The sheet is 1800 units wide and the picture repeats every 420, a little over four times
        // across.
        const float reach = 900;
        var mesh = new MeshBuilder { Variation = 0, TextureMap = static at => new Vector2(at.X, at.Z) / 420 };
        // The corners run the opposite way round from those in Pool.Add, so the sheet faces down.
        return mesh.Quad(new(-reach, 0, -reach), new(reach, 0, -reach), new(reach, 0, reach), new(-reach, 0, reach)).Build("veil");
    }

    private static Material Cloud => ContentStore.Shared("cloud veil", static () =>
    {
        const int size = 128;
        var picture = new Texture(size, size) { Name = "cloud veil" };
        for (var y = 0; y < size; y++)
        {
            for (var x = 0; x < size; x++)
            {
                // These waves are periodic, so that the texture repeats without a visible edge.
                var u = x * MathF.Tau / size;
                var v = y * MathF.Tau / size;
                // Keep the factors of u and v whole, or a seam appears.
                var thick = MathF.Sin(u + MathF.Sin(2 * v)) + MathF.Sin(2 * v + 1.3f * MathF.Sin(u)) + 0.6f * MathF.Sin(3 * u + 2 * v);
                // Sky stays clear where thick is 0.7 or less; a thickness of 1.7 gives an alpha of
                // 0.375.
                picture.SetPixel(x, y, Color.White.WithAlpha(Maths.Clamp01((thick - 0.7f) * 0.5f) * 0.75f));
            }
        }
        picture.Apply();
        return new Surface
        {
            Light = SurfaceLight.Unlit,
            Colors = SurfaceColor.Material,
            Blend = SurfaceBlend.Fade,
            TwoSided = true,
            Fog = false,
            Texture = picture,
        }.Make("cloud veil");
    });
}
