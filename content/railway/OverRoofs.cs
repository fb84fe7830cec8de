namespace GameContent;

/// <summary>It is seen where the roof ends, and how far off the next train is.</summary>
internal sealed class OverRoofs : AboveFlight
{
    private static readonly Shot OnRoof = new(new(4.6f, 6, -11.5f), new(-1.6f, -0.9f, 12), 66, -6);

    /// <summary>High in the air: from low beside it, before the sky.</summary>
    private static readonly Shot Aloft = new(new(3.3f, 0.9f, -10.6f), new(-1.1f, 0.4f, 6), 62, -10);

    /// <summary>Seconds before it comes down in which the eye is above it, and in which it goes there.</summary>
    private const float Sees = 0.8f;
    private const float Swing = 1.3f;

    protected override Shot Seen => OnRoof.Toward(Aloft, Maths.Clamp01(((RoofRun.Instance?.SecondsToRoof ?? 0) - Sees) / Swing));

    private bool _wasNow;

    protected override void FrameStep()
    {
        // Paper that flew at the eye as he leapt would hang before the clock.
        if (IsNow && !_wasNow)
            Array.ForEach(ParticlesManager.Instance?.rampParticles ?? [], static cannon => cannon.OrNone()?.Stop(clear: true));
        _wasNow = IsNow;
    }

    /// <summary>Metres behind the ramp: the eye is near the engine, and comes past that soon.</summary>
    protected override float Leap => 10;

    protected override bool FollowsLeap => true;

    /// <summary>From behind, the clock that it flies at stays in the picture.</summary>
    protected override bool StaysToHit => true;

    protected override bool HoldsStrike => true;
}
