namespace GameContent;

/// <summary>The target: a board with rings that bursts into its tiles.</summary>
internal static class Bullseye
{
    private const int Columns = 9;
    private const int Rows = 7;
    private const float Tile = 0.9f;
    private const float Depth = 0.35f;
    private const float TileMass = 6;

    public static SceneObject Build(SceneBuilder s)
    {
        var target = s.Object("Target");
        var box = target.Add<BoxCollider>();
        box.Center = new Vector3(0, Rows * Tile / 2, 0);
        box.Size = new Vector3(Columns * Tile, Rows * Tile, 1);
        box.IsTrigger = true;
        var scene = target.Add<SceneTarget>();
        // The tiles are the board: they stand still until the hit.
        scene.dontDisableShatterParent = true;
        scene.dontDisableSceneObject = true;
        var pieces = s.Object("Tiles", target);
        scene.shatterParent = pieces.Transform;
        var burst = target.Add<Burst>();
        burst.pieces = pieces.Transform;
        scene.OnHitEvent.Bind(burst, static b => b.Throw());
        for (var row = 0; row < Rows; row++)
        {
            for (var column = 0; column < Columns; column++)
            {
                var at = new Vector3((column - (Columns - 1) / 2f) * Tile, (row + 0.5f) * Tile, 0);
                AddTile(s, pieces, at);
            }
        }
        return target;
    }

    private static void AddTile(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var ring = (int)(new Vector2(at.X, at.Y - Rows * Tile / 2).Length() / (Tile * 1.15f));
        var color = ring == 0 ? Palette.Yellow : ring % 2 == 1 ? Palette.RailRed : Palette.White;
        var mesh = s.Shared("tile " + Math.Min(ring, 2) + ring % 2, () =>
            new MeshBuilder().Paint(color).Box(Vector3.Zero, new Vector3(Tile * 0.98f, Tile * 0.98f, Depth), 0.05f).Build("tile"));
        var tile = s.Put("Tile", mesh, Paints.Matte, parent, at);
        tile.Add<MeshCollider>().Mesh = mesh;
        tile.Add<Body>().Mass = TileMass;
    }
}
