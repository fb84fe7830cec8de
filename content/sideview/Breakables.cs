/*
 * Builds stacks of loose physics bodies under the point passed in: a crate pyramid topped by a
 * barrel, or a brick wall. Both builders compute each piece's centre and pass it to Add, which
 * gives it a mesh, a box collider and an interpolated body. They then attach the parts that make
 * the piece react to a hit.
 */
namespace GameContent;

/// <summary>Things to crash into on the jump levels: heaps of crates and brick walls.</summary>
internal static class Breakables
{
    private static readonly Vector2 BrickSize = new(1.1f, 0.55f);

    private static Mesh Brick(int kind) => ContentStore.Shared($"mesh side brick {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(431 + kind)) { Variation = 0.05f };
        // The mesh is 3% smaller than the collider, which shows joints between bricks whose
        // colliders touch.
        mesh.Paint(kind == 0 ? "D9694A" : kind == 1 ? "C9573C" : "E58562").Box(Vector3.Zero, new Vector3(BrickSize * 0.97f, 1.7f), 0.06f);
        return mesh.Build($"side brick {kind}");
    });

    private static SceneObject Add(SceneBuilder s, string name, Mesh mesh, Vector2 at, Vector2 size, float mass)
    {
        var thing = s.Put(name, mesh, Paints.Matte, at: new Vector3(at, 0));
        thing.Add<BoxCollider2D>().Size = size;
        var body = thing.Add<Body2D>();
        body.Mass = mass;
        body.Interpolation = Interpolation.Interpolate;
        return thing;
    }

    /// <summary>A heap of crates that narrows toward the top, with a barrel on it.</summary>
    public static void AddCrates(SceneBuilder s, Vector2 at, int rows)
    {
        for (var row = 0; row < rows; row++)
            for (var i = 0; i < rows - row; i++)
            {
                // Centres each row: with 3 rows, x is -1.32, 0, 1.32 at the bottom, then -0.66,
                // 0.66, then 0.
                var crate = Add(
                    s,
                    "Crate",
                    Things.Crate,
                    at + new Vector2((i - (rows - row - 1) / 2f) * 1.32f, row * 1.3f + 0.66f),
                    Vector2.One,
                    1.1f
                );
                crate.Transform.LocalScale = new Vector3(1.3f);
                crate.Add<PartDisabler>();
                SmashOnHit.Add(crate, Palette.WoodLight, ClipType.woodBreak1, ClipType.woodBreak2).fatalSpeed = 13;
            }
        // Half the barrel's height plus 0.01 puts it exactly on the top crate. Its mass of 6
        // exceeds Collapse's minimum; the crates' 1.1 doesn't.
        var barrel = Add(s, "Barrel", Things.Barrel(rows % 3), at + new Vector2(0, rows * 1.3f + 0.56f), new Vector2(0.8f, 1.1f), 6);
        barrel.Add<PartDisabler>();
        SmashOnHit.Add(barrel, Palette.Steel, ClipType.hitmetal);
    }

    /// <summary>A wall of bricks; each row is shifted by half a brick.</summary>
    public static void AddWall(SceneBuilder s, Vector2 at, float height)
    {
        const int across = 3;
        // Rounds up to whole rows: height 2 gives 4 rows, 2.2 high. Zero gives none.
        for (var row = 0; row * BrickSize.Y < height; row++)
            for (var i = 0; i < across; i++)
            {
                var x = (i - (across - 1) / 2f + (row % 2 == 0 ? -0.25f : 0.25f)) * BrickSize.X;
                var brick = Add(s, "Brick", Brick((row + i) % 3), at + new Vector2(x, (row + 0.5f) * BrickSize.Y), BrickSize, 0.8f);
                brick.Add<WallBrick2D>();
                SmashOnHit.Add(brick, Color.Hex("C9573C"), ClipType.wallBricks1, ClipType.wallBricks2);
            }
    }
}
