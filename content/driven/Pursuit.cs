namespace GameContent;

/// <summary>
/// Of whoever follows a finger: he is led to where it is, as fast as he is far from there, and takes a while to be that fast.
/// </summary>
internal static class Pursuit
{
    /// <param name="left">Metres to where the finger leads.</param>
    /// <param name="speed">Metres a second in which he comes nearer.</param>
    /// <param name="grip">He should be half of it faster for each metre that is left; the more it is, the sooner he is so fast.</param>
    /// <returns>Metres that are left then.</returns>
    public static float LeftIn(float seconds, float left, float speed, float grip)
    {
        var swing = grip / 2;
        var (sin, cos) = MathF.SinCos(swing * seconds);
        return MathF.Exp(-swing * seconds) * (left * cos + (left - speed / swing) * sin);
    }
}
