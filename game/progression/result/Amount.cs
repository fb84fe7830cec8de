namespace Game;

/// <summary>Adds amounts of coins without overflow: they stop at the largest value instead of turning negative.</summary>
internal static class Amount
{
    public static int Of(long value) => (int)Math.Clamp(value, int.MinValue, int.MaxValue);

    /// <summary>Rounds to the nearest integer, and halves to the even one.</summary>
    public static int Round(float value) => Of((long)MathF.Round(value));

    public static int Truncate(float value) => Of((long)value);
}
