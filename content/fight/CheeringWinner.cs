namespace GameContent;

/// <summary>Lets the winner walk up behind the loser and cheer toward the camera.</summary>
internal sealed class CheeringWinner : Component
{
    /// <summary>Duration of the loser's fall, in seconds.</summary>
    private const float FallTime = 1.9f;

    /// <summary>Time until the winner starts to walk, in seconds.</summary>
    private const float StartDelay = 0.2f;

    /// <summary>Time until the walking winner reaches full speed, in seconds.</summary>
    private const float SpeedUpTime = 0.7f;

    /// <summary>Offset from the loser to the winner's place, in metres.</summary>
    private static readonly Vector3 BehindLoser = new(-0.95f, 0, -0.75f);

    /// <summary>How fast the winner walks to his place, in metres per second for each metre that is left.</summary>
    private const float WalkRate = 4.5f;

    /// <summary>How fast the winner turns toward the camera, in degrees per second for each degree that is left.</summary>
    private const float TurnRate = 3;

    /// <summary>
    /// Direction of the ring's side without ropes, in degrees. Seen from that side, nothing hides the winner, and the loser lies outside
    /// the frame.
    /// </summary>
    private const float OpenSide = 90;

    /// <summary>
    /// Angle by which the camera sways to each side, in degrees. It sways back and forth once while its rig makes a full turn.
    /// </summary>
    private const float SwayAngle = 20;

    /// <summary>Distance from the winner to the camera, in metres.</summary>
    private const float CameraDistance = 4.4f;

    /// <summary>The camera stays within this distance of the ring's middle, in metres, so that it never leaves the ring.</summary>
    private const float MaxOffset = RingArt.HalfWidth - 0.5f;

    private FighterController? _player;

    /// <summary>Time since the end of the loser's fall, in seconds. Negative before that.</summary>
    public float SinceFall { get; private set; } = -FallTime;

    /// <summary>How fast the winner walks, from 0 to 1.</summary>
    public float WalkShare => Maths.Soften((SinceFall + FallTime - StartDelay) / SpeedUpTime);

    /// <summary>The winner's rotation while he cheers toward the camera.</summary>
    public Quaternion FacingCamera { get; private set; } = Maths.FromEuler(0, OpenSide, 0);

    public FighterController? Player => _player.OrNone() ?? (_player = FighterController.FindPlayer());

    protected override void LateStep()
    {
        if (!GameManager.win || Player is not { targetOpponent: { } loser, Trans: var winner })
            return;
        SinceFall += Time.RealDelta;
        if (SinceFall >= 0)
        {
            var sway = MathF.Sin(SwayAngle * MathF.Sin(Transform.Parent!.Euler.Y * Maths.ToRadians) * Maths.ToRadians);
            var min = (winner.Position.Z - MaxOffset) / CameraDistance;
            var max = (winner.Position.Z + MaxOffset) / CameraDistance;
            FacingCamera = Maths.FromEuler(0, OpenSide + MathF.Asin(Maths.Clamp(sway, min, max)) * Maths.ToDegrees, 0);
            winner.Rotation = Maths.Slerp(winner.Rotation, FacingCamera, Maths.Clamp01(TurnRate * Time.RealDelta));
            return;
        }
        var blend = Maths.Clamp01(WalkRate * WalkShare * Time.RealDelta);
        winner.Position = Maths.Lerp(
            winner.Position,
            (loser.ragdollMainRigid.Transform.Position + BehindLoser) with
            {
                Y = winner.Position.Y,
            },
            blend
        );
        winner.Rotation = Maths.Slerp(winner.Rotation, Maths.FromEuler(0, OpenSide, 0), blend);
    }
}
