namespace GameContent;

/// <summary>Allotments along the railway. Their many beds make it visible how fast a vehicle flies over them.</summary>
internal static class Gardens
{
    /// <summary>Inner edge of the beds between the tracks, in metres from the middle.</summary>
    private const float Inner = 3.2f;

    /// <summary>Outer edge of the beds between the tracks, in metres from the middle.</summary>
    private const float InnerEnd = 6.2f;

    /// <summary>Inner edge of the beds outside the tracks, in metres from the middle.</summary>
    private const float Outer = 12.2f;

    /// <summary>Outer edge of the beds outside the tracks, in metres from the middle.</summary>
    private const float OuterEnd = 31;

    private static readonly Color Earth = Color.Hex("B07A4C");

    private static readonly Color[] Beds =
    [
        Color.Hex("B5E061"),
        Color.Hex("F2CE4E"),
        Color.Hex("4FA63C"),
        Color.Hex("C79BE8"),
        Color.Hex("8BD14E"),
        Color.Hex("F58A5C"),
        Color.Hex("6CC06A"),
    ];

    public static readonly GroundCover Beside = new("gardens", static pen =>
    {
        const int count = 10;
        const float length = GroundCover.Length / count;
        for (var i = 0; i < count; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                AddBed(pen, side, Inner, InnerEnd, i * length, length, i * 3 + side);
                AddBed(pen, side, Outer, 19.5f, i * length, length, i * 2 + side + 3);
                if (i % 2 == 0)
                    AddBed(pen, side, 20.5f, OuterEnd, i * length, 2 * length, i / 2 * 3 + side + 5);
            }
        pen.ScatterBeside(8, Outer, 28, at => Lawn.AddFlowers(pen, at));
        pen.ScatterBeside(60, Inner, 30, at => pen.Tuft(at, pen.Chance(0.3f, 0.8f), Lawn.Blades));
        pen.ScatterBeside(50, 1.8f, Inner, at => pen.Stone(at, pen.Chance(0.1f, 0.25f), Palette.Rock));
        pen.ScatterBeside(4, 14, 28, at => pen.Put(Plants.Bush(2), at, 0, Earth, at.X * 40));
        pen.ScatterBeside(3, 14, 28, at => pen.Put(Plants.Round(0), at, 0, Earth, at.X * 40, 0.7f));
    })
    { Close = Details.Grass };

    private static void AddBed(GroundPen pen, int side, float from, float to, float near, float length, int number)
    {
        const float path = 0.5f;
        var (left, right) = side < 0 ? (-to, -from) : (from, to);
        var crop = Beds[(number + Beds.Length) % Beds.Length];
        var rows = pen.IsFar ? 1 : 4;
        for (var row = 0; row < rows; row++)
        {
            var a = near + path + row * (length - path) / rows;
            var b = near + path + (row + 1) * (length - path) / rows;
            pen.Field(row % 2 == 0 ? crop : crop * 0.88f, left, a, right, b);
        }
        pen.Field(Earth, left, near, right, near + path);
    }
}
