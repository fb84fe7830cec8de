namespace GameContent;

/// <summary>
/// Textures of lumps with flat facets, such as puffs of smoke. They have a clear edge and are lit from above, like everything in the game.
/// </summary>
internal static class FacetPictures
{
    private const int Size = 64;
    private const int Facets = 26;

    // Samples along each side of a pixel, for smooth edges.
    private const int Samples = 2;

    /// <summary>Brightness of the shaded side of a lump. The lit side has 1.</summary>
    private const float Darkest = 0.8f;

    private static readonly Vector3 Light = Vector3.Normalize(new Vector3(-0.4f, 0.8f, 0.5f));

    /// <summary>A puff of smoke that consists of a few lumps.</summary>
    public static Texture Puff =>
        ContentStore.Shared(
            "facet puff",
            static () =>
                Make(
                    "facet puff",
                    [
                        new(0, -0.08f, 0, 0.56f),
                        new(-0.46f, -0.26f, 0.1f, 0.36f),
                        new(0.47f, -0.2f, 0.05f, 0.39f),
                        new(0.2f, 0.36f, -0.1f, 0.4f),
                        new(-0.3f, 0.3f, 0.05f, 0.34f),
                    ]
                )
        );

    /// <param name="lumps">The middle of each lump, from -1 to 1, and its radius.</param>
    private static Texture Make(string name, Vector4[] lumps)
    {
        var normals = new Vector3[Facets];
        for (var i = 0; i < Facets; i++)
        {
            // Spread the facets evenly around the lump, in a spiral.
            var up = 1 - (2 * i + 1f) / Facets;
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            normals[i] = new Vector3(new Vector2(sin, cos) * MathF.Sqrt(1 - up * up), up);
        }
        var texture = new Texture(Size, Size) { Name = name, Wrap = TextureWrap.Clamp };
        for (var i = 0; i < Size * Size; i++)
        {
            var cover = 0;
            var shade = 0f;
            for (var sample = 0; sample < Samples * Samples; sample++)
            {
                var at =
                    new Vector2(i % Size + (sample % Samples + 0.5f) / Samples, i / Size + (sample / Samples + 0.5f) / Samples) / Size * 2
                    - Vector2.One;
                if (ShadeAt(at, lumps, normals) is not { } lit)
                    continue;
                cover++;
                shade += lit;
            }
            texture.SetPixel(
                i % Size,
                i / Size,
                (Color.White * (cover > 0 ? shade / cover : 1)).WithAlpha((float)cover / (Samples * Samples))
            );
        }
        texture.Apply();
        return texture;
    }

    /// <returns>Brightness of the frontmost lump at this point. Null if no lump covers the point.</returns>
    private static float? ShadeAt(Vector2 at, Vector4[] lumps, Vector3[] normals)
    {
        var nearest = float.NegativeInfinity;
        var shade = (float?)null;
        foreach (var lump in lumps)
        {
            var place = at - new Vector2(lump.X, lump.Y);
            var front = float.PositiveInfinity;
            var back = float.NegativeInfinity;
            var facet = Vector3.Zero;
            foreach (var normal in normals)
            {
                var depth = (lump.W - Vector2.Dot(place, new Vector2(normal.X, normal.Y))) / normal.Z;
                if (normal.Z < 0)
                    back = Math.Max(back, depth);
                else if (depth < front)
                {
                    front = depth;
                    facet = normal;
                }
            }
            if (front > back && front + lump.Z > nearest)
            {
                nearest = front + lump.Z;
                shade = Maths.Lerp(Darkest, 1, Maths.Clamp01(Vector3.Dot(facet, Light) * 0.6f + 0.45f));
            }
        }
        return shade;
    }
}
