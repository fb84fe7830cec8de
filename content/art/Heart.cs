/*
 * Samples a closed heart curve at equal steps of angle, from the notch onwards, without repeating
 * the first point.
 */
namespace GameContent;

internal static class Heart
{
    /// <param name="half">Half the width of the heart.</param>
    public static Vector2[] Outline(float half, int corners = 24)
    {
        var outline = new Vector2[corners];
        for (var i = 0; i < corners; i++)
        {
            var turn = i * MathF.Tau / corners;
            // Turn 0 gives 5, the notch; half a turn gives -17, the tip.
            var high = 13 * MathF.Cos(turn) - 5 * MathF.Cos(2 * turn) - 2 * MathF.Cos(3 * turn) - MathF.Cos(4 * turn);
            outline[i] = new Vector2(MathF.Pow(MathF.Sin(turn), 3), high / 16) * half;
        }
        return outline;
    }
}
