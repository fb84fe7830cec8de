namespace Game;

/// <summary>Short taps that the hand feels. Bursts of hits do not buzz: all strengths share one pause.</summary>
public static class Vibration
{
    private const double maxVibrationInterval = 0.15;

    private static double _allowNextSlightVibeTime;

    /// <summary>No device that this build runs on has such a motor.</summary>
    public static bool HaveHapticVibration => false;

    public static void PlayLightVibe(bool force) => Play("light", force);

    public static void PlayMediumVibe(bool force) => Play("medium", force);

    public static void PlayHeavyVibe(bool force) => Play("heavy", force);

    private static void Play(string strength, bool force)
    {
        if (!VibrationController.vibrationEnabled || !force && _allowNextSlightVibeTime > Time.Now)
            return;
        _allowNextSlightVibeTime = Time.Now + maxVibrationInterval;
        EventLines.Write("vibration", ("strength", strength));
    }
}
