namespace GameContent;

/// <summary>A winner who was thrown through the target as a limp ragdoll. He takes control of his body in the air.</summary>
internal sealed class FallenWinner : Winner
{
    /// <summary>Minimum upward speed in metres per second, so that the winner jumps through the bursting target.</summary>
    private const float MinJumpSpeed = 4.2f;

    /// <summary>Pose of a winner who punches somebody to his left in the face.</summary>
    private static readonly Vector3[] Striking = new BodyPose
    {
        Hips = new(26, -66, 0),
        Chest = new(4, -10, 0),
        Head = new(-18, 48, 0),
        LeftArm = new(-104, 0, -4),
        RightArm = new(44, 0, -46),
        RightForeArm = new(-92, 0, 0),
        LeftLeg = new(-84, 0, -8),
        LeftTibia = new(104, 0, 0),
        RightLeg = new(22, 0, -10),
        RightTibia = new(26, 0, 0),
        RightFoot = new(34, 0, 0),
    }.Limbs;

    /// <summary>Pose of a winner who shoots out of a hole at an angle with one fist ahead, and looks at the camera.</summary>
    private static readonly Vector3[] Bursting = new BodyPose
    {
        Hips = new(50, -40, 0),
        Chest = new(-10, 0, 0),
        Head = new(-40, 20, 0),
        RightArm = new(-166, 0, -10),
        LeftArm = new(24, 0, -58),
        LeftForeArm = new(-14, 0, 0),
        RightLeg = new(12, 0, -10),
        LeftLeg = new(-58, 0, -12),
        LeftTibia = new(92, 0, 0),
    }.Limbs;

    /// <summary>The winner jumps out of a painted target through a hole, this far above the hole's lower edge, in metres.</summary>
    private const float HoleHeight = 0.4f;

    /// <summary>The winner jumps out at most this far to the left or right of the hole's middle, in metres.</summary>
    private const float MaxSideways = 3;

    /// <summary>Upward speed at which the winner jumps out of the hole in a painted target, in metres per second.</summary>
    private const float HoleJumpSpeed = 2.6f;

    /// <summary>
    /// Speed at which the winner flies on once he has come through the target: to the right and ahead, in metres per second.
    /// </summary>
    public Vector2 onward;

    private float? _ground;

    /// <summary>
    /// The point that the camera follows. When the winner jumps through the hole in a painted target, this point stays at the height of the
    /// hole, so that the camera doesn't move up and down with him.
    /// </summary>
    public Vector3 Place => Feet is var feet && _ground is { } ground ? feet with { Y = ground } : feet;

    /// <param name="ragdoll">Must have the bones of the thrown character.</param>
    public static FallenWinner AddTo(SceneObject ragdoll, Vector2 onward)
    {
        var winner = ragdoll.Add<FallenWinner>();
        winner.onward = onward;
        return winner;
    }

    protected override (Vector3 Feet, Vector3 Speed) Rise()
    {
        // Stops the rotation handler. Otherwise it would keep pulling the winner's limbs in.
        if (Get<RagdollRotationHandler>() is { } star)
        {
            star.Enabled = false;
            star.starCollider.OrNone()?.SetActive(false);
        }
        bones = new Transform[DriverBody.Limbs.Length];
        var jump = MinJumpSpeed;
        foreach (var body in Object.AllBelow<Body>(inactive: true))
        {
            var limb = DriverBody.IndexOf(body);
            if (limb < 0)
                continue;
            bones[limb] = body.Transform;
            if (limb == DriverBody.Hips)
                jump = Math.Max(body.Velocity.Y, MinJumpSpeed);
            body.Kinematic = true;
            body.Interpolation = Interpolation.None;
            body.Get<Collider>()?.Enabled = false;
            body.Object.SetActive(true);
        }
        var hips = bones[DriverBody.Hips];
        var place = hips.Position;
        var turn = hips.Rotation;
        var feet = Transform.Position = place - DriverBody.Limbs[DriverBody.Hips].Joint;
        hips.SetPose(place, turn);
        var giant = Search.First<BeatenGiant>();
        if (Search.First<PaintedTarget>() is { Place: var hole })
        {
            inAir = Bursting;
            _ground = hole.Y;
            jump = HoleJumpSpeed;
            feet = new Vector3(Maths.Clamp(feet.X, hole.X - MaxSideways, hole.X + MaxSideways), hole.Y + HoleHeight, feet.Z);
        }
        if (giant != null)
        {
            strikePose = Striking;
            strikeTime = BeatenGiant.PunchTime;
            floor = giant.HeadHeight;
            minTimeScale = 1;
        }
        // If the character was already flying in a pose, switch to the new pose without a transition.
        if (Search.First<FlyingFigure>() is { poses.sliding: not null } figure)
        {
            TakePose();
            if (giant != null)
                figure.LetGo();
        }
        return giant?.Punch ?? (feet, new Vector3(onward.X, jump, onward.Y));
    }
}
