namespace GameContent;

/// <summary>A carpet rolled out over the sand for whoever comes: blue between so much red and yellow, it leads on over all dunes.</summary>
internal static class Runner
{
    private const float Half = 3.6f;

    /// <summary>Metres: sand is no smoother than that.</summary>
    private const float Step = 1.5f;

    // From one large figure to the next, and half of it along and across the way.
    private const float Pitch = 9;
    private const float Long = 2.9f;
    private const float Wide = 1.9f;

    /// <summary>Metres above the sand; figures lie that much higher.</summary>
    private const float Lift = 0.09f;
    private const float Higher = 0.03f;

    private static readonly Color Gold = Color.Hex("F2A416");
    private static readonly Color Blue = Color.Hex("1F55D8");
    private static readonly Color DeepBlue = Color.Hex("1535A4");

    /// <param name="at">What lies there, by metres aside, along the way and above the sand.</param>
    public static void Lay(MeshBuilder mesh, float from, float to, Func<float, float, float, Vector3> at)
    {
        ReadOnlySpan<(float Out, Color Color)> bands =
        [
            (Half, Gold),
            (Half - 0.35f, Palette.RailRed),
            (Half - 1, Gold),
            (Half - 1.2f, Blue),
        ];
        for (var (z, row) = (from, 0); z < to; z += Step, row++)
        {
            var end = Math.Min(z + Step, to);
            for (var i = 0; i < bands.Length; i++)
            {
                var far = bands[i].Out;
                var near = i + 1 < bands.Length ? bands[i + 1].Out : 0;
                mesh.Paint(i == 3 && row % 3 == 2 ? DeepBlue : bands[i].Color);
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                {
                    var left = Math.Min(side * far, side * near);
                    var right = Math.Max(side * far, side * near);
                    mesh.Quad(at(left, z, Lift), at(left, end, Lift), at(right, end, Lift), at(right, z, Lift));
                }
            }
        }
        for (var z = from + Pitch / 2; z + Long < to; z += Pitch)
        {
            Figure(0, z, 1, Gold, 1);
            Figure(0, z, 0.8f, Palette.RailRed, 2);
            Figure(0, z, 0.5f, Palette.White, 3);
            Figure(0, z, 0.36f, Blue, 4);
            // Between two of them.
            var next = z + Pitch / 2;
            if (next + Long < to)
            {
                Figure(0, next, 0.46f, Palette.White, 1);
                Figure(0, next, 0.3f, Gold, 2);
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    Figure(side * 1.5f, next, 0.34f, Palette.Cyan, 1);
            }
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                for (var i = 0; i < 6; i++)
                    Figure(side * (Half - 0.68f), z + (i - 2.5f) * Pitch / 6, 0.16f, i % 2 == 0 ? Palette.White : Gold, 1);
        }

        void Figure(float x, float z, float size, Color color, int layer)
        {
            var aside = Wide * size;
            var along = Long * size;
            var lift = Lift + layer * Higher;
            mesh.Paint(color)
                .Quad(at(x - aside, z, lift), at(x, z + along, lift), at(x, z, lift), at(x, z - along, lift))
                .Quad(at(x, z, lift), at(x, z + along, lift), at(x + aside, z, lift), at(x, z - along, lift));
        }
    }
}
