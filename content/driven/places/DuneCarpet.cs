namespace GameContent;

/// <summary>A long carpet over the dunes that shows players where to drive. Its blue stands out against the red and yellow sand.</summary>
internal static class DuneCarpet
{
    private const float HalfWidth = 3.6f;

    /// <summary>The carpet follows the dunes in straight pieces of this length, in metres.</summary>
    private const float PieceLength = 1.5f;

    /// <summary>Distance between two large diamonds in the carpet's pattern, in metres.</summary>
    private const float FigureSpacing = 9;

    /// <summary>Half the length of a large diamond, in metres.</summary>
    private const float FigureHalfLength = 2.9f;

    /// <summary>Half the width of a large diamond, in metres.</summary>
    private const float FigureHalfWidth = 1.9f;

    /// <summary>Height of the carpet above the sand, in metres.</summary>
    private const float Height = 0.09f;

    /// <summary>The carpet's pattern has several layers. Each layer is this far above the one below it, in metres.</summary>
    private const float LayerHeight = 0.03f;

    private static readonly Color Gold = Color.Hex("F2A416");
    private static readonly Color Blue = Color.Hex("1F55D8");
    private static readonly Color DeepBlue = Color.Hex("1535A4");

    /// <param name="at">
    /// Returns a point on or above the sand. Its arguments are the distance from the carpet's middle, the distance along the course, and
    /// the height above the sand.
    /// </param>
    public static void Lay(MeshBuilder mesh, float from, float to, Func<float, float, float, Vector3> at)
    {
        ReadOnlySpan<(float Out, Color Color)> bands =
        [
            (HalfWidth, Gold),
            (HalfWidth - 0.35f, Palette.RailRed),
            (HalfWidth - 1, Gold),
            (HalfWidth - 1.2f, Blue),
        ];
        for (var (z, row) = (from, 0); z < to; z += PieceLength, row++)
        {
            var end = Math.Min(z + PieceLength, to);
            for (var i = 0; i < bands.Length; i++)
            {
                var far = bands[i].Out;
                var near = i + 1 < bands.Length ? bands[i + 1].Out : 0;
                mesh.Paint(i == 3 && row % 3 == 2 ? DeepBlue : bands[i].Color);
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    var left = Math.Min(side * far, side * near);
                    var right = Math.Max(side * far, side * near);
                    mesh.Quad(at(left, z, Height), at(left, end, Height), at(right, end, Height), at(right, z, Height));
                }
            }
        }
        for (var z = from + FigureSpacing / 2; z + FigureHalfLength < to; z += FigureSpacing)
        {
            Figure(0, z, 1, Gold, 1);
            Figure(0, z, 0.8f, Palette.RailRed, 2);
            Figure(0, z, 0.5f, Palette.White, 3);
            Figure(0, z, 0.36f, Blue, 4);
            // Add a smaller diamond between two large ones.
            var next = z + FigureSpacing / 2;
            if (next + FigureHalfLength < to)
            {
                Figure(0, next, 0.46f, Palette.White, 1);
                Figure(0, next, 0.3f, Gold, 2);
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    Figure(side * 1.5f, next, 0.34f, Palette.Cyan, 1);
            }
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                for (var i = 0; i < 6; i++)
                    Figure(side * (HalfWidth - 0.68f), z + (i - 2.5f) * FigureSpacing / 6, 0.16f, i % 2 == 0 ? Palette.White : Gold, 1);
        }

        void Figure(float x, float z, float size, Color color, int layer)
        {
            var across = FigureHalfWidth * size;
            var along = FigureHalfLength * size;
            var lift = Height + layer * LayerHeight;
            mesh.Paint(color)
                .Quad(at(x - across, z, lift), at(x, z + along, lift), at(x, z, lift), at(x, z - along, lift))
                .Quad(at(x, z, lift), at(x, z + along, lift), at(x + across, z, lift), at(x, z - along, lift));
        }
    }
}
