namespace GameContent;

/// <summary>Where winners come to rest: a chequered field, and people who cheer beside it.</summary>
internal static class FinishField
{
    private const float Half = 17;
    private const float Length = 102;
    private const float Tile = 4.25f;

    // Metres: behind the target, and above small things on the ground.
    private const float Begins = 5;
    private const float Above = 0.09f;

    private const int StandCount = 3;

    /// <param name="low">Metres by which the ground beside the way is lower.</param>
    public static void Put(SceneBuilder s, SceneObject goal, Color one, Color other, float low = 0)
    {
        Lay(s, goal, one, other);
        // A winner is seen from the right.
        for (var i = 0; i < StandCount; i++)
            Stands.Put(s, goal, new Vector3(-Half - 2, -low, Begins + (i + 0.5f) * (Stands.Length + 2)), -90, i);
    }

    /// <summary>The field alone.</summary>
    public static void Lay(SceneBuilder s, SceneObject goal, Color one, Color other) =>
        s.Put("Field", s.Shared($"mesh finish field {one} {other}", () =>
        {
            var mesh = new MeshBuilder(1701) { Variation = 0.03f };
            for (var (z, row) = (0f, 0); z < Length; z += Tile, row++)
                for (var (x, column) = (-Half, 0); x < Half; x += Tile, column++)
                    mesh.Paint((row + column) % 2 == 0 ? one : other).Quad(new(x, 0, z), new(x, 0, z + Tile), new(x + Tile, 0, z + Tile), new(x + Tile, 0, z));
            return mesh.Build("finish field");
        }), Paints.Matte, goal, new Vector3(0, Above, Begins)).WithoutShadow();
}
