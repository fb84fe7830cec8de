namespace GameContent;

/// <summary>
/// The view of the locomotive's flight over the trains: it shows where the roof ends, and how far away the next train is.
/// </summary>
internal sealed class RoofFlightView : AboveFlight
{
    private static readonly Shot OnRoof = new(new(4.6f, 6, -11.5f), new(-1.6f, -0.9f, 12), 66, -6);

    /// <summary>
    /// The view while the locomotive is high in the air: the camera is low beside the locomotive and shows it in front of the sky.
    /// </summary>
    private static readonly Shot Aloft = new(new(3.3f, 0.9f, -10.6f), new(-1.1f, 0.4f, 6), 62, -10);

    /// <summary>Time before a landing at which the camera reaches its place above the locomotive, in seconds.</summary>
    private const float AboveBeforeLanding = 0.8f;

    /// <summary>Time that the camera takes to move above the locomotive before a landing, in seconds.</summary>
    private const float MoveTime = 1.3f;

    protected override Shot Seen =>
        OnRoof.Toward(Aloft, Maths.Clamp01(((RoofRun.Instance?.SecondsToRoof ?? 0) - AboveBeforeLanding) / MoveTime));

    private bool _wasNow;

    protected override void FrameStep()
    {
        // Removes the confetti that was fired at the end of the ramp. Otherwise it would hide the clock of the terminus.
        if (IsNow && !_wasNow)
            Array.ForEach(ParticlesManager.Instance?.rampParticles ?? [], static cannon => cannon.OrNone()?.Stop(clear: true));
        _wasNow = IsNow;
    }

    /// <summary>
    /// This view begins when the locomotive is this far past the end of the ramp, in metres. The camera follows so closely that the ramp is
    /// soon out of its way.
    /// </summary>
    protected override float StartZ => 10;

    protected override bool StartsAfterJump => true;

    /// <summary>
    /// Keeps this view until the locomotive hits the clock of the terminus. The view is from behind the locomotive, so the clock is in the
    /// frame.
    /// </summary>
    protected override bool StaysUntilHit => true;

    protected override bool HoldsStrike => true;
}
