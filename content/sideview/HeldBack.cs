namespace GameContent;

/// <summary>
/// Until somebody aims, a hand holds the next car back in the stretched rubber: one sees what is to be done, and what it will fly at.
/// The first touch draws it from there.
/// </summary>
internal sealed class HeldBack : Component
{
    /// <summary>Metres from the pouch's place.</summary>
    private static readonly Vector3 Way = new(-5.2f, -2, 0);

    /// <summary>Seconds until it is drawn so far.</summary>
    private const float Drawing = 0.8f;

    // Of the way, and radians a second: the rubber pulls at it.
    private const float Tug = 0.09f, Pace = 3.4f;

    /// <summary>From the pouch to the hand.</summary>
    private static readonly Vector3 ToHand = new(-1.5f, -1.8f, -1.6f);

    public SlingshotController slingshot = null!;
    public SpriteRenderer hand = null!;

    private Vector3 _rest;
    private Quaternion _level;
    private float _part;

    protected override void OnFirstFrame() => (_rest, _level) = (slingshot.slingshotHandle!.Position, slingshot.slingshotHandle.Rotation);

    protected override void LateStep()
    {
        hand.Enabled = !PlayerInput.AnyHeld;
        if (slingshot.Enabled && PlayerInput.AnyHeld || slingshot.CurrentCar is not { afterJump: false } car)
        {
            _part = 0;
            return;
        }
        _part = Math.Min(_part + Time.RealDelta / Drawing, 1);
        var drawn = Maths.Soften(_part);
        var held = _rest + Way * (1 - Tug * (1 + MathF.Sin(Pace * (float)Time.RealNow)) / 2);
        // After a shot the pouch is still on its way back to its place.
        var at = Maths.Lerp(slingshot.Enabled ? slingshot.slingshotHandle!.Position : _rest, held, drawn);
        slingshot.line![1] = at;
        slingshot.slingshotHandle!.SetPose(at, Maths.Slerp(_level, Maths.LookRotation(-Way), drawn));
        car.Transform.Parent!.SetPose(slingshot.carParent!.Position, slingshot.carParent.Rotation);
        hand.Transform.Position = at + ToHand;
    }
}
