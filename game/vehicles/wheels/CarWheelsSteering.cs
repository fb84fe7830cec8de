using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// Steers the vehicle automatically after the jump: toward the target, along a <see cref="RacePath"/> or back to the middle of the lane.
/// </summary>
public sealed class CarWheelsSteering : Component
{
    private const float TargetNear = 50;
    private const float LookAhead = 50;
    private const float PathAhead = 30;
    private const float PathPrecision = 0.2f;
    private const float Upright = 0.3f;

    private static readonly EditionSet FollowsPath = Ithrane;

    public bool EnableSteering;

    /// <summary>Maximum steering angle to each side, in degrees.</summary>
    public float maxAngle = 40;
    public WheelCollider[] steerWheels = [];

    /// <summary>Front left, front right and rear left wheel. Their positions give the track width and the wheelbase.</summary>
    public WheelCollider[] wheels = [];
    public WheelCollider[] additionalSteerWheels = [];
    public bool towardFinishTarget = true;

    private bool _wasJump;
    private RearWheelDrive? _vehicle;
    private float _splineProgress;

    protected override void OnCreated() => JumpTrigger.OnJumpEvent += JumpTrigger_OnJumpEvent;

    protected override void OnFirstFrame() => _vehicle = Get<RearWheelDrive>();

    protected override void OnDestroyed() => JumpTrigger.OnJumpEvent -= JumpTrigger_OnJumpEvent;

    public void JumpTrigger_OnJumpEvent() => _wasJump = true;

    protected override void FrameStep()
    {
        if (!_wasJump || !EnableSteering)
            return;
        var at = Transform.Position;
        if (towardFinishTarget && SceneTarget.Ins is { } finishTarget)
        {
            var target = finishTarget.Transform.Position;
            ApplySteer(SteerAngle(Vector3.Distance(at, target) < TargetNear ? target : Lane(at)));
        }
        else if (FollowsPath.HasCurrent && RacePath.Ins is { } path)
        {
            ApplySteer(SteerAngle(PointOnPath(path, at)));
            if (_vehicle != null && _vehicle.IsGrounded())
                _vehicle.rigid.AddForce(PhysicsWorld.Gravity, ForceMode.Acceleration);
        }
        else
        {
            ApplySteer(SteerAngle(Lane(at)));
        }
    }

    private static Vector3 Lane(Vector3 at) => new(0, at.Y, at.Z + LookAhead);

    private Vector3 PointOnPath(RacePath path, Vector3 at)
    {
        _splineProgress = path.spline.FindProgress(at, _splineProgress, PathAhead, false, PathPrecision);
        return path.spline.GetPoint(_splineProgress + PathAhead * path.spline.delta);
    }

    /// <summary>
    /// Steering angle toward a point, in degrees. A vehicle that stands on its wheels but faces backwards steers as far as it can.
    /// </summary>
    public float SteerAngle(Vector3 p)
    {
        var side = Transform.DirectionToLocal(Maths.Normalise(p - Transform.Position)).X;
        if (Transform.Up.Y > Upright && Transform.Forward.Z < -Upright)
            side = side < 0 ? -1 : 1;
        return maxAngle * side;
    }

    /// <summary>Turns the front wheels. The inner wheel turns more than the outer one.</summary>
    public void ApplySteer(float angle)
    {
        var (left, right) = wheels.Length < 4 ? (angle, angle) : WheelAngles(angle);
        foreach (var wheel in steerWheels)
        {
            var x = wheel.Transform.LocalPosition.X;
            if (x != 0)
                wheel.SteerAngle = x < 0 ? left : right;
        }
        for (var i = 0; i < additionalSteerWheels.Length; i++)
            additionalSteerWheels[i].SteerAngle = i % 2 == 0 ? left : right;
    }

    private (float Left, float Right) WheelAngles(float angle)
    {
        var track = Math.Abs(wheels[0].Transform.LocalPosition.X - wheels[1].Transform.LocalPosition.X);
        var wheelbase = Math.Abs(wheels[0].Transform.LocalPosition.Z - wheels[2].Transform.LocalPosition.Z);
        var radius = Math.Abs(wheelbase / MathF.Tan(angle * Maths.ToRadians));
        var sign = angle < 0 ? -1 : 1;
        return (sign * Angle(radius - track / 2), sign * Angle(radius + track / 2));

        float Angle(float across) => MathF.Atan(wheelbase / across) * Maths.ToDegrees;
    }
}
