namespace GameContent;

/// <summary>
/// Swings a ring across the way, so that it is all the way over when somebody comes by: he steers to where it will be, and not to
/// where it is.
/// </summary>
internal sealed class MeetingSwing : Component
{
    /// <summary>Seconds, to and fro.</summary>
    private const float Period = 4;

    /// <summary>Of what he comes earlier than it had seemed, each second: no ring jumps because somebody has become faster.</summary>
    private const float Rate = 4;

    private Swaying _swing = null!;
    private double _met;

    /// <param name="aside">Metres from the middle, where it is met.</param>
    public static void Put(SceneObject ring, float aside)
    {
        ring.Transform.LocalPosition = new Vector3(-aside, 0, 0);
        var swing = ring.Add<Swaying>();
        swing.reach = new Vector3(aside, 0, 0);
        swing.period = Period;
        ring.Add<MeetingSwing>()._swing = swing;
    }

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: var body } || body.Position.Z > Transform.Position.Z)
            return;
        var now = Time.Now + (Transform.Position.Z - body.Position.Z) / Math.Max(body.Velocity.Z, 1);
        // The leap is seen from the front: nobody sees that it goes elsewhere.
        _met = _met == 0 ? now : _met + (now - _met) * Math.Min(Rate * Time.Delta, 1);
        _swing.phase = 0.25f - (float)(_met / Period % 1);
    }
}
