namespace GameContent;

/// <summary>Icons of curved arrows. Each shows a flight path that the player can choose.</summary>
internal static class ArcIcons
{
    /// <summary>Height of each arc, relative to its length.</summary>
    private static readonly float[] Heights = [0.26f, 0.03f, 0.6f];

    public static Sprite Of(int index) => Portrait.Of($"arc {index}", Vector3.Zero, mesh =>
    {
        const int pieces = 12;
        mesh.Paint(Palette.Yellow);
        for (var i = 0; i < pieces; i++)
            mesh.Beam(At(i / (float)pieces), At((i + 1f) / pieces), 0.1f, 0.1f);
        var end = At(1);
        var direction = Vector3.Normalize(At(1) - At(0.92f));
        var side = new Vector3(-direction.Y, direction.X, 0) * 0.15f;
        mesh.Face(Vector3.UnitZ, end - side, end + side, end + direction * 0.24f);

        Vector3 At(float part) => new(part * 2, Heights[index] * 4 * part * (1 - part), 0);
    });
}
