namespace Stage;

public static class AlignmentExtensions
{
    /// <summary>The position as a fraction: 0 is left or bottom, 0.5 the middle, 1 right or top.</summary>
    public static Vector2 Fraction(this Alignment alignment) =>
        new((int)alignment % 3 / 2f, 1 - (int)alignment / 3 / 2f);
}
