namespace GameContent;

/// <summary>
/// A target that stands on the ground: a wall of loose panels that form a picture. The character crashes through it. Sliding into it also
/// counts as a hit.
/// </summary>
internal static class PanelWall
{
    /// <summary>How far the zone in which the target is hit reaches in front of the wall, in metres.</summary>
    private const float ZoneFront = 0.7f;

    /// <summary>How far the zone in which the target is hit reaches behind the wall, in metres.</summary>
    private const float ZoneBack = 3;

    /// <summary>A small copy of the target for the images of levels in the menu.</summary>
    public static Mesh Small(string name, string[] picture, Func<char, Color> paint) => ContentStore.Shared("mesh small wall " + name, () =>
    {
        var mesh = new MeshBuilder { Variation = 0 };
        for (var row = 0; row < picture.Length; row++)
            for (var i = 0; i < picture[row].Length; i++)
                mesh.Paint(paint(picture[row][i]))
                    .Box(new(i + 0.5f - picture[row].Length / 2f, picture.Length - row - 0.5f, 0), new(1, 1, 0.6f));
        return mesh.Build("small wall " + name);
    });

    /// <param name="picture">One letter for each panel, row by row from the top.</param>
    public static SceneTarget Put(SceneBuilder s, SceneObject goal, float size, string[] picture, Func<char, Color> paint)
    {
        var wide = picture[0].Length * Bullseye.Tile;
        var high = picture.Length * Bullseye.Tile;
        var wall = s.Object("Target", goal);
        wall.Transform.LocalScale = new Vector3(size);
        // The zone in which the target is hit is so thick that no character flies through it between two physics steps.
        wall.AddZone(new Vector3(0, high / 2, (ZoneBack - ZoneFront) / 2), new Vector3(wide, high, ZoneBack + ZoneFront));
        var panels = s.Object("Panels", wall);
        for (var row = 0; row < picture.Length; row++)
            for (var i = 0; i < picture[row].Length; i++)
                Bullseye.AddTile(
                    s,
                    panels,
                    new Vector3((i + 0.5f) * Bullseye.Tile - wide / 2, high - (row + 0.5f) * Bullseye.Tile, 0),
                    paint(picture[row][i]),
                    CourseLook.Bright
                );
        panels.Add<ClearView>();
        wall.Add<TargetHeight>().metres = high * size;
        var target = wall.Add<SceneTarget>();
        target.dontDisableShatterParent = true;
        target.dontDisableSceneObject = true;
        target.shatterParent = panels.Transform;
        target.clampRigidVelocity = true;
        target.clampVelocityFactor = new Vector3(0.5f);
        var burst = wall.Add<Burst>();
        burst.pieces = panels.Transform;
        burst.height = high / 3 * size;
        burst.AddTileSound();
        target.OnHitEvent.Bind(burst, static b => b.Throw());
        var through = Breakthrough.Put(s, goal, [.. picture.SelectMany(static row => row).Distinct().Select(paint)]);
        target.OnHitEvent.Bind(through, static t => t.Play());
        return target;
    }
}
