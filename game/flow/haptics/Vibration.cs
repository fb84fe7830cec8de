namespace Game;

/// <summary>Short vibrations. All strengths share one cooldown, so that many hits in a row don't cause a constant buzz.</summary>
public static class Vibration
{
    private const double maxVibrationInterval = 0.15;
    private const double RumbleTime = 0.12;

    private static double _allowNextSlightVibeTime;

    public static bool HaveHapticVibration => PlayerInput.CanRumble;

    public static void PlayLightVibe(bool force) => Play("light", 0.25f, force);

    public static void PlayMediumVibe(bool force) => Play("medium", 0.55f, force);

    public static void PlayHeavyVibe(bool force) => Play("heavy", 1, force);

    private static void Play(string strength, float power, bool force)
    {
        if (!VibrationController.vibrationEnabled || !force && _allowNextSlightVibeTime > Time.Now)
            return;
        _allowNextSlightVibeTime = Time.Now + maxVibrationInterval;
        PlayerInput.Rumble(power, RumbleTime);
        EventLines.Write("vibration", ("strength", strength));
    }
}
