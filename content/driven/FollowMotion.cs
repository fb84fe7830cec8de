namespace GameContent;

/// <summary>
/// Calculates how a thing follows the player's finger. The farther the thing is from the place to which the finger leads, the faster it
/// should move. The thing takes a while to reach that speed.
/// </summary>
internal static class FollowMotion
{
    /// <summary>
    /// Returns how far the thing is from the place to which the finger leads after the given number of seconds, in metres.
    /// </summary>
    /// <param name="left">Distance left to where the finger leads, in metres.</param>
    /// <param name="speed">Speed toward the place to which the finger leads, in metres per second.</param>
    /// <param name="grip">
    /// How closely the thing follows the finger. For each metre that is left, the thing should move at half this value, in metres per
    /// second. The higher the value, the sooner it gets there.
    /// </param>
    public static float LeftIn(float seconds, float left, float speed, float grip)
    {
        var swing = grip / 2;
        var (sin, cos) = MathF.SinCos(swing * seconds);
        return MathF.Exp(-swing * seconds) * (left * cos + (left - speed / swing) * sin);
    }
}
