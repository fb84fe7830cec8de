namespace GameContent;

/// <summary>Drops on the camera lens after a dive through water.</summary>
internal static class WetLens
{
    /// <summary>A physics layer without a name, which nothing else uses.</summary>
    private const int Layer = 20;

    public static void Build(SceneBuilder s, Camera camera)
    {
        var water = Layers.Index("Water");
        for (var other = 0; other < Layers.Count; other++)
            PhysicsWorld.SetLayersMeet(Layer, other, other == water);
        var lens = s.Object("Lens", camera.Object);
        lens.Layer = Layer;
        lens.Add<Body>().Kinematic = true;
        var ball = lens.Add<SphereCollider>();
        ball.Radius = 0.5f;
        ball.IsTrigger = true;
        var drops = s.Object("Drops", lens, new Vector3(0, 0, 1)).Add<SpriteRenderer>();
        drops.Sprite = ContentStore.Shared("lens drops", static () => new Sprite(Drops()));
        // The picture of the drops is one metre in front of the camera. Make it large enough to cover a portrait screen.
        drops.Transform.LocalScale = new Vector3(2.3f * Sprite.PixelsPerUnit / drops.Sprite.Size.Y);
        drops.SortingOrder = 100;
        drops.Enabled = false;
        lens.Add<WaterLayerOnCamera>().spriteRenderer = drops;
        lens.Add<LensDrops>().drops = drops;
    }

    /// <summary>Draws the drops on the lens. Most of them are at the edges, so that the view ahead stays clear.</summary>
    private static Texture Drops()
    {
        const int width = 288;
        const int height = 512;
        var source = new ChanceSource(481);
        var picture = new Texture(width, height) { Name = "lens drops" };
        picture.Fill(Color.White.WithAlpha(0));
        for (var i = 0; i < 130; i++)
        {
            var x = source.Range(0f, width);
            var y = source.Range(0f, height);
            var size = source.Range(2f, 5f);
            var fromMiddle = Vector2.Abs(new Vector2(x / width, y / height) * 2 - Vector2.One);
            if (Math.Max(fromMiddle.X, fromMiddle.Y) < source.Range(0.45f, 0.95f))
                continue;
            for (var dy = -size; dy <= size; dy++)
            {
                for (var dx = -size; dx <= size; dx++)
                {
                    var away = MathF.Sqrt(dx * dx + dy * dy * 0.7f) / size;
                    if (away > 1)
                        continue;
                    // Give each drop a bright rim and a glint at the upper left.
                    var glint = dx < -size * 0.2f && dy > size * 0.2f && away < 0.7f;
                    picture.SetPixel((int)(x + dx), (int)(y + dy), Color.White.WithAlpha(glint ? 0.85f : away > 0.8f ? 0.45f : 0.16f));
                }
            }
        }
        picture.Apply();
        return picture;
    }
}
