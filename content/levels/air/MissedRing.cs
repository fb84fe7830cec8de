namespace GameContent;

/// <summary>
/// Closes a ring as somebody passes beside it. Until then it rushes toward him: that is seen as speed, and as what he has missed.
/// Where the picture's edge would cut it, it is as large as there is room, unless the way leads through it.
/// </summary>
internal sealed class MissedRing : Component
{
    /// <summary>Metres a second to the side that he may still gain.</summary>
    private const float Swerve = 7;

    /// <summary>Seconds.</summary>
    private const float Closing = 0.12f;

    /// <summary>Of its size.</summary>
    private const float Least = 0.3f;

    /// <summary>None: somebody else looks after its size.</summary>
    public Transform? look;

    /// <summary>Of that, on the ground.</summary>
    public Transform? foot;

    public float radius;

    /// <summary>Seconds before he would come by. Later it would stick out of the bodywork.</summary>
    public float soon = 0.32f;

    /// <summary>
    /// Metres from its middle, as far as it takes whom the finger leads there; who is led past it, however near, sees it close.
    /// 0: it stays open for all who may still come.
    /// </summary>
    public float reach;

    /// <summary>The one through which he would have come here: who has passed that is not led on to this.</summary>
    public Transform? wayIn;

    /// <summary>The way leads through it: it stays as it is.</summary>
    public bool isTaken;

    /// <summary>The share of its size that is left.</summary>
    public float Open { get; private set; } = 1;

    protected override void FrameStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: var body } vehicle)
            return;
        var way = Transform.Position - body.Position;
        var seconds = way.Z / Math.Max(body.Velocity.Z, 1);
        var beside = Math.Abs(way.X - body.Velocity.X * seconds) - radius;
        var isMissed =
            !isTaken
            && (
                seconds < 0
                || wayIn.OrNone()?.Position.Z < body.Position.Z
                || (seconds < soon && (reach > 0 ? IsLedPast(body) : beside > Swerve * seconds))
            );
        Open = Maths.MoveTowards(Open, isMissed ? 0 : vehicle.afterJump && beside > 0 && !isTaken ? Room() : 1, Time.Delta / Closing);
        look.OrNone()?.LocalScale = new Vector3(Open);
        foot.OrNone()?.LocalScale = new Vector3(Open);
    }

    private bool IsLedPast(Body body) =>
        Math.Abs(Transform.Position.X - (body.Get<AirSteering>()?.PassesAt(Transform.Position.Z) ?? body.Position.X)) > reach;

    /// <summary>The share of its size that has room beside the picture's edge. What would be a crumb there is gone.</summary>
    private float Room()
    {
        if (Camera.Main is not { } camera)
            return 1;
        var at = camera.WorldToViewport(Transform.Position);
        var room = (0.5f - Math.Abs(at.X - 0.5f)) * 2 * camera.HalfHeight() * camera.Aspect * at.Z / (radius * Transform.Scale.X);
        return room < Least ? 0 : Math.Min(room, 1);
    }
}
