/*
 * Builds the vegetation and rocks, each as a main mesh plus a hand-made simple version that is
 * passed to Build. The kind and the far flag are part of the key given to ContentStore.Shared, so
 * near and far variants are separate meshes. Unlike in PileThings, the kind is not reduced with %,
 * so callers should stay within 0 to Kinds - 1. For trees, TextureMap carries the strength of the
 * wind, and it is set only after the trunk is added.
 */
namespace GameContent;

/// <summary>Trees, bushes and rocks: a few shapes of each, which repeat.</summary>
internal static class Plants
{
    public const int Kinds = 3;

    /// <summary>How far the wind moves the leaves of each tier of a tree, from the lowest tier to the highest.</summary>
    private static readonly Func<Vector3, Vector2>[] Sways =
    [
        static _ => new(0.02f, 0),
        static _ => new(0.045f, 0),
        static _ => new(0.075f, 0),
        static _ => new(0.11f, 0),
    ];

    /// <param name="far">Whether to use fewer faces, for places where no camera comes close.</param>
    public static Mesh Pine(int kind, bool far = false) => ContentStore.Shared($"mesh pine {kind} {far}", () =>
    {
        var mesh = new MeshBuilder((ulong)(11 + kind)) { Variation = 0.1f };
        // The kinds are 6.5, 8.1 and 9.7 high. Trunk, tiers and simple tree are fractions of this,
        // while the radii stay the same, so higher kinds look slimmer.
        var height = 6.5f + kind * 1.6f;
        mesh.Paint(Palette.Wood).Cylinder(Vector3.Zero, 0.28f, height * 0.3f, far ? 3 : 6, 0.2f, closed: false);
        // This must not exceed the length of Sways, which is indexed by tier below.
        const int levels = 4;
        for (var i = 0; i < levels; i++)
        {
            var t = i / (levels - 1f);
            // The blend reaches at most 0.8 + 0.2 = 1 for the top tier of kind 2, which is exactly
            // PineLight.
            mesh.Paint(Color.Lerp(Palette.Pine, Palette.PineLight, t * 0.8f + kind * 0.1f));
            mesh.TextureMap = Sways[i];
            // Each tier starts 0.2 of the height above the last but is at least 0.27 high, so the
            // tiers overlap. The turn staggers their edges. Push and Pop keep the moves from
            // adding up.
            mesh.Push().Move(0, height * (0.18f + 0.2f * i), 0).Turn(0, i * 37 + kind * 20, 0);
            mesh.Cone(Vector3.Zero, 1.9f - 0.42f * i, height * (0.36f - 0.03f * i), far ? 5 : 7).Pop();
        }
        // The simple tree is drawn from far away and also casts the shadow. The simple tree is smaller than the detailed one. Otherwise
        // the detailed tree would be in its own shadow.
        var simple = new MeshBuilder { Variation = 0.1f };
        simple
            .Paint(Color.Lerp(Palette.Pine, Palette.PineLight, 0.2f + kind * 0.1f))
            .Cone(new Vector3(0, height * 0.17f, 0), 1.75f, height * 0.55f, 5);
        simple
            .Paint(Color.Lerp(Palette.Pine, Palette.PineLight, 0.7f + kind * 0.1f))
            .Cone(new Vector3(0, height * 0.54f, 0), 1.15f, height * 0.5f, 5);
        return mesh.Build($"pine {kind}", simple);
    });

    public static Mesh Round(int kind, bool far = false) => ContentStore.Shared($"mesh tree {kind} {far}", () =>
    {
        var mesh = new MeshBuilder((ulong)(31 + kind)) { Variation = 0.09f };
        mesh.Paint(Palette.Wood).Cylinder(Vector3.Zero, 0.3f, 2.4f, far ? 3 : 6, 0.2f, closed: false);
        // The whole crown sways as one, so its blobs do not drift apart.
        mesh.TextureMap = Sways[2];
        mesh.Paint(Color.Lerp(Palette.Leaf, Palette.LeafLight, kind * 0.4f));
        // The crown reaches down to about 2.1, so it hides the trunk's top at 2.4.
        mesh.Blob(new Vector3(0, 3.6f, 0), new Vector3(1.7f, 1.5f, 1.7f), 0.14f, far ? 0 : 1);
        mesh.Paint(Palette.LeafLight).Blob(new Vector3(0.7f, 4.4f, 0.3f), 1.15f, 0.1f, 0);
        mesh.Paint(Palette.Leaf).Blob(new Vector3(-0.9f, 3.1f + kind * 0.3f, -0.4f), 1.05f, 0.1f, 0);
        var simple = new MeshBuilder { Variation = 0.09f };
        simple.Paint(Palette.Wood).Cylinder(Vector3.Zero, 0.25f, 2.4f, 3, closed: false);
        simple
            .Paint(Color.Lerp(Palette.Leaf, Palette.LeafLight, kind * 0.4f))
            .Blob(new Vector3(0, 3.7f, 0), new Vector3(1.9f, 1.7f, 1.8f), 0.1f, 0);
        return mesh.Build($"tree {kind}", simple);
    });

    public static Mesh Bush(int kind, bool far = false) => ContentStore.Shared($"mesh bush {kind} {far}", () =>
    {
        var mesh = new MeshBuilder((ulong)(51 + kind)) { Variation = 0.1f, Coarse = far };
        mesh.Paint(kind == 2 ? Palette.Pink : Palette.Leaf).Blob(new Vector3(0, 0.45f, 0), new Vector3(0.9f, 0.65f, 0.8f), 0.18f);
        mesh.Paint(kind == 2 ? Color.Hex("FF7FA8") : Palette.LeafLight).Blob(new Vector3(0.6f, 0.35f, 0.35f), 0.5f, 0.18f);
        var simple = new MeshBuilder { Variation = 0.1f };
        // One blob, shifted slightly toward the smaller one, stands in for both.
        simple.Paint(kind == 2 ? Palette.Pink : Palette.Leaf).Blob(new Vector3(0.2f, 0.45f, 0.1f), new Vector3(1, 0.65f, 0.8f), 0.1f, 0);
        return mesh.Build($"bush {kind}", simple);
    });

    public static Mesh Rock(int kind, bool far = false) => ContentStore.Shared($"mesh rock {kind} {far}", () =>
    {
        var mesh = new MeshBuilder((ulong)(71 + kind)) { Variation = 0.12f, Coarse = far };
        mesh.Paint(Palette.Rock).Blob(new Vector3(0, 0.35f, 0), new Vector3(1.1f, 0.75f, 0.9f), 0.28f);
        // Kind 0 is a single stone; the others get a smaller one beside it. The simple version
        // leaves it out.
        if (kind > 0)
            mesh.Paint(Palette.RockDark).Blob(new Vector3(0.9f, 0.2f, -0.3f), new Vector3(0.6f, 0.42f, 0.5f), 0.28f);
        var simple = new MeshBuilder { Variation = 0.12f };
        simple.Paint(Palette.Rock).Blob(new Vector3(0, 0.35f, 0), new Vector3(1.1f, 0.75f, 0.9f), 0.2f, 0);
        return mesh.Build($"rock {kind}", simple);
    });
}
