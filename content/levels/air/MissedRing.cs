namespace GameContent;

/// <summary>
/// Closes a ring that the vehicle misses: shortly before the vehicle passes beside it, the ring shrinks to nothing. Until then the ring
/// rushes toward the camera, which shows the speed and what the player has missed. A ring at the edge of the frame shrinks to fit, unless
/// the vehicle will fly through it.
/// </summary>
internal sealed class MissedRing : Component
{
    /// <summary>Sideways speed that the vehicle can still gain, in metres per second.</summary>
    private const float MaxSideSpeed = 7;

    /// <summary>Time that the ring takes to close, in seconds.</summary>
    private const float CloseTime = 0.12f;

    /// <summary>Minimum size of a ring, as a fraction of its full size. Smaller rings are hidden.</summary>
    private const float MinSize = 0.3f;

    /// <summary>The part of the ring that shrinks when the ring closes. Null if another component sets the ring's size.</summary>
    public Transform? look;

    /// <summary>The basin on the ground, if the ring stands on a water jet. It shrinks together with the ring.</summary>
    public Transform? foot;

    public float radius;

    /// <summary>
    /// The ring closes this long before the vehicle passes beside it, in seconds. Any later, the ring would overlap the vehicle on the
    /// screen.
    /// </summary>
    public float closeBefore = 0.32f;

    /// <summary>
    /// The ring stays open if the vehicle is on course to pass within this distance of the ring's middle, in metres. With 0, the ring stays
    /// open as long as the vehicle may still reach it.
    /// </summary>
    public float reach;

    /// <summary>
    /// If this ring is the exit of a teleporter, this is the ring at its entrance. The exit closes when the vehicle misses the entrance.
    /// </summary>
    public Transform? entrance;

    /// <summary>True if the vehicle will fly through the ring. The ring then keeps its size.</summary>
    public bool staysOpen;

    /// <summary>Current size of the ring, from 0 (closed) to 1 (open).</summary>
    public float Open { get; private set; } = 1;

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: var body } vehicle)
            return;
        var offset = Transform.Position - body.Position;
        var seconds = offset.Z / Math.Max(body.Velocity.Z, 1);
        var beside = Math.Abs(offset.X - body.Velocity.X * seconds) - radius;
        var isMissed =
            !staysOpen
            && (
                seconds < 0
                || entrance.OrNone()?.Position.Z < body.Position.Z
                || (seconds < closeBefore && (reach > 0 ? IsLedPast(body) : beside > MaxSideSpeed * seconds))
            );
        Open = Maths.MoveTowards(Open, isMissed ? 0 : vehicle.afterJump && beside > 0 && !staysOpen ? Room() : 1, Time.Delta / CloseTime);
        look.OrNone()?.LocalScale = new Vector3(Open);
        foot.OrNone()?.LocalScale = new Vector3(Open);
    }

    private bool IsLedPast(Body body) =>
        Math.Abs(Transform.Position.X - (body.Get<AirSteering>()?.PassesAt(Transform.Position.Z) ?? body.Position.X)) > reach;

    /// <summary>Share of the ring's size that fits inside the frame, or 0 if that is too small.</summary>
    private float Room()
    {
        if (Camera.Main is not { } camera)
            return 1;
        var at = camera.WorldToViewport(Transform.Position);
        var room = (0.5f - Math.Abs(at.X - 0.5f)) * 2 * camera.HalfHeight() * camera.Aspect * at.Z / (radius * Transform.Scale.X);
        return room < MinSize ? 0 : Math.Min(room, 1);
    }
}
