namespace GameContent;

/// <summary>
/// Until the player aims, shows how to shoot: a hand holds the next car back in the stretched rubber. When the player touches the screen,
/// the pouch moves on from this position.
/// </summary>
internal sealed class PullBackHint : Component
{
    /// <summary>How far the hand pulls the pouch back from its resting place, in metres.</summary>
    private static readonly Vector3 DrawOffset = new(-5.2f, -2, 0);

    /// <summary>Time that the hand takes to pull the pouch back, in seconds.</summary>
    private const float DrawTime = 0.8f;

    /// <summary>How far the rubber band pulls the hand back toward the fork, as a fraction of the distance between them.</summary>
    private const float TugShare = 0.09f;

    /// <summary>Speed at which the hand moves back and forth, in radians per second.</summary>
    private const float TugPace = 3.4f;

    /// <summary>Position of the hand's picture relative to the pouch that it holds, in metres.</summary>
    private static readonly Vector3 ToHand = new(-1.5f, -1.8f, -1.6f);

    public SlingshotController slingshot = null!;
    public SpriteRenderer hand = null!;

    private Vector3 _rest;
    private Quaternion _level;
    private float _part;

    protected override void OnFirstFrame()
    {
        _rest = slingshot.slingshotHandle!.Position;
        _level = slingshot.slingshotHandle.Rotation;
    }

    protected override void LateStep()
    {
        hand.Enabled = !PlayerInput.AnyHeld;
        if (slingshot.Enabled && PlayerInput.AnyHeld || slingshot.CurrentCar is not { afterJump: false } car)
        {
            _part = 0;
            return;
        }
        _part = Math.Min(_part + Time.RealDelta / DrawTime, 1);
        var drawn = Maths.Soften(_part);
        var held = _rest + DrawOffset * (1 - TugShare * (1 + MathF.Sin(TugPace * (float)Time.RealNow)) / 2);
        // Start from the pouch's current position. After a shot, the pouch may still be moving back to its resting place.
        var at = Maths.Lerp(slingshot.Enabled ? slingshot.slingshotHandle!.Position : _rest, held, drawn);
        slingshot.line![1] = at;
        slingshot.slingshotHandle!.SetPose(at, Maths.Slerp(_level, Maths.LookRotation(-DrawOffset), drawn));
        car.Transform.Parent!.SetPose(slingshot.carParent!.Position, slingshot.carParent.Rotation);
        hand.Transform.Position = at + ToHand;
    }
}
