namespace GameContent;

/// <summary>
/// Swings a ring across the course and times it so that it is at its turning point when the vehicle comes by. The player steers to
/// where the ring will be, not to where it is.
/// </summary>
internal sealed class TimedSwing : Component
{
    /// <summary>Duration of one swing back and forth, in seconds.</summary>
    private const float Period = 4;

    /// <summary>
    /// How far the ring swings to each side, as a fraction of its distance from the middle of the course. If it swung farther, only
    /// players who know the level would catch it.
    /// </summary>
    private const float ReachShare = 0.6f;

    /// <summary>
    /// The swing depends on the time at which the vehicle will arrive. When the vehicle changes its speed, the swing is adjusted to the new
    /// time, with this smoothing rate per second. A sudden change would make the ring jump.
    /// </summary>
    private const float AdjustRate = 4;

    private Swaying _swing = null!;
    private double _arrival;

    /// <param name="sideways">X coordinate at which the vehicle meets the ring. 0 is the middle of the course.</param>
    public static void Put(SceneObject ring, float sideways)
    {
        var swing = ring.Add<Swaying>();
        swing.reach = new Vector3(sideways * ReachShare, 0, 0);
        ring.Transform.LocalPosition = -swing.reach;
        swing.period = Period;
        ring.Add<TimedSwing>()._swing = swing;
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: var body } || body.Position.Z > Transform.Position.Z)
            return;
        var arrival = Time.Now + (Transform.Position.Z - body.Position.Z) / Math.Max(body.Velocity.Z, 1);
        // The first value is set at once. The camera looks back while the vehicle takes off, so players don't see the ring jump to its new
        // place.
        _arrival = _arrival == 0 ? arrival : _arrival + (arrival - _arrival) * Math.Min(AdjustRate * Time.Delta, 1);
        _swing.phase = 0.25f - (float)(_arrival / Period % 1);
    }
}
