namespace GameContent;

/// <summary>Slows a vehicle that runs into something in the air.</summary>
internal static class Setback
{
    /// <param name="kept">Share of the forward speed that the vehicle keeps.</param>
    public static void Strike(Body flier, float kept)
    {
        var lost = flier.Velocity.Z * (1 - kept);
        flier.Velocity -= new Vector3(0, 0, lost);
        Search.First<SpeedGain>()?.Show(-lost);
        Vibration.PlayHeavyVibe(false);
    }
}
