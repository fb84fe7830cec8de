namespace Game;

/// <summary>Sums of coins that stop at the largest amount in place of turning negative.</summary>
internal static class Amount
{
    public static int Of(long value) => (int)Math.Clamp(value, int.MinValue, int.MaxValue);

    /// <summary>Halves go to the even neighbour.</summary>
    public static int Round(float value) => Of((long)MathF.Round(value));

    public static int Truncate(float value) => Of((long)value);
}
