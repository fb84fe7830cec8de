namespace GameContent;

/// <summary>
/// Follows a rider from behind, both on the bike and after he has jumped off. He is on the left of the frame with the target beside
/// him.
/// </summary>
/// <param name="inSaddle">
/// Framing while the rider sits on the bike. It leaves more room than for the rider alone, because the bike is long.
/// </param>
/// <param name="atTarget">
/// Framing right before the target, which then fills the frame. A rider who is as high as the target is also as high on screen: halfway
/// between the two heights given here.
/// </param>
internal abstract class RiderView(Pair inSaddle, Pair offBike, Pair atTarget) : EditionView
{
    /// <summary>How fast the framing changes, per second.</summary>
    private const float BlendRate = 3.2f;

    /// <summary>Distance to the target at which the camera begins to frame rider and target together, in metres.</summary>
    private const float TargetFramingStart = 60;

    /// <summary>Distance to the target at which the camera has finished moving to frame rider and target together, in metres.</summary>
    private const float TargetFramingEnd = 18;

    /// <summary>Distance to the target at which the camera stops turning toward it, in metres.</summary>
    private const float LastTurn = 9;

    /// <summary>Distance to the target at which the camera begins to move to the rider's height, in metres.</summary>
    private const float LevelStart = 120;

    /// <summary>Distance to the target from which on the camera is as high as the rider, in metres.</summary>
    private const float LevelEnd = 70;

    /// <summary>How far the rider makes room on screen for a higher or lower target, as a share of the difference in height.</summary>
    private const float RiderShare = 0.35f;

    private static readonly Vector3 FarAhead = new(0, 0, 200);

    /// <summary>Framing of the rider on the ramp.</summary>
    private static readonly Pair OnSlope = new(new(-0.28f, -0.2f), 3.8f, new(0.46f, 0.42f), 84, -5);

    private float _offBike, _air;

    private static bool IsOff => RagdollController.Ins is { IsSteered: true };

    protected override Shot Seen
    {
        get
        {
            var followed = rig.target!;
            // Place the camera relative to the rider, even while he sits on the bike and the camera rig follows the bike. He then keeps his
            // place on the screen when he jumps off.
            var rider = RagdollController.Ins is { ragdollEnabled: false } sitting
                ? Vector3.Transform(sitting.Transform.LocalPosition, followed.Rotation)
                : Vector3.Zero;
            var toTarget = (SceneTarget.Ins.OrNone() is { } target ? Bullseye.MiddleOf(target) - followed.Position : FarAhead) - rider;
            var seen = OnSlope.Toward(inSaddle, _air).Toward(offBike, _offBike).Toward(
                atTarget,
                Maths.InverseLerp(TargetFramingStart, TargetFramingEnd, toTarget.Z)
            );
            // At the rider's height, the camera shows the target as far above or below him as it is, so that players see a miss coming.
            var level = Maths.InverseLerp(LevelStart, LevelEnd, toTarget.Z);
            var height = (seen.Near.Y + seen.Far.Y) / 2 - RiderShare * toTarget.Y / (Math.Max(toTarget.Z, LastTurn) + seen.Reach);
            seen = seen.Toward(seen with { Near = seen.Near with { Y = height }, Far = seen.Far with { Y = height } }, level);
            toTarget.Y *= 1 - Maths.Soften(level);
            return seen.Of(toTarget, rig.Cam.Aspect, LastTurn).Moved(rider);
        }
    }

    /// <summary>
    /// Whether this view is active. On a drawn ramp it begins only at take-off, because a steeply drawn ramp could rise above the camera.
    /// </summary>
    protected override bool IsNow =>
        GameManager.inGameplay
        && (!GameManager.liveOps || NewCarCounterManager.Instance?.CarScript is { afterJump: true })
        && RagdollController.Ins is { physicRagdollEnabled: false };

    protected override bool LeavesSlope => false;

    /// <summary>The camera swings fast, so that the rider is in front of the sky as soon as he jumps.</summary>
    protected override float SwingRate => 4;

    /// <summary>
    /// Whether closeups may interrupt this view. After the rider has jumped off they may not, because closeups would show the bike without
    /// him.
    /// </summary>
    protected override bool LeavesCloseups => !IsOff;

    protected override void FrameStep()
    {
        _offBike = Maths.MoveTowards(_offBike, IsOff ? 1 : 0, BlendRate * Time.Delta);
        _air = Maths.MoveTowards(_air, NewCarCounterManager.Instance?.CarScript is { afterJump: true } ? 1 : 0, BlendRate * Time.Delta);
    }
}
