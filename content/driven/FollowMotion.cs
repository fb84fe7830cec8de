namespace GameContent;

/// <summary>
/// Calculates how a thing follows the player's finger. The farther the thing is from the place to which the finger leads, the faster it
/// should move. The thing takes a while to reach that speed.
/// </summary>
internal static class FollowMotion
{
    /// <summary>Predicts the thing's distance from the finger after the given time, in metres.</summary>
    /// <param name="left">Current distance from the finger, in metres.</param>
    /// <param name="speed">Current speed toward the finger, in metres per second.</param>
    /// <param name="grip">
    /// The wanted speed is the distance times half this value. The acceleration is the difference between the wanted speed and the current
    /// one, times this value.
    /// </param>
    public static float LeftIn(float seconds, float left, float speed, float grip)
    {
        var swing = grip / 2;
        var (sin, cos) = MathF.SinCos(swing * seconds);
        return MathF.Exp(-swing * seconds) * (left * cos + (left - speed / swing) * sin);
    }
}
