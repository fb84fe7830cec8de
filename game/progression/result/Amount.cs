namespace Game;

/// <summary>Adds amounts of coins without overflow: they stop at the largest value instead of turning negative.</summary>
internal static class Amount
{
    public static int Of(long value) => (int)Math.Clamp(value, int.MinValue, int.MaxValue);

    /// <summary>Rounds to the nearest integer. A value exactly between two integers is rounded to the even one: 2.5 becomes 2.</summary>
    public static int Round(float value) => Of((long)MathF.Round(value));

    public static int Truncate(float value) => Of((long)value);
}
