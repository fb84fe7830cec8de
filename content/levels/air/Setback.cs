namespace GameContent;

/// <summary>What somebody loses who runs into a thing that hangs in his way.</summary>
internal static class Setback
{
    /// <param name="kept">The share of his speed that is left to him.</param>
    public static void Strike(Body flier, float kept)
    {
        var lost = flier.Velocity.Z * (1 - kept);
        flier.Velocity -= new Vector3(0, 0, lost);
        Search.First<SpeedGain>()?.Show(-lost);
        Vibration.PlayHeavyVibe(false);
    }
}
