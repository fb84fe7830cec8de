namespace Stage;

/// <summary>What all sounds share.</summary>
public static class Sound
{
    /// <summary>Over all sources but the direct ones. Outlives scenes; the last writer wins.</summary>
    public static float ListenerVolume { get; set; } = 1;
}
