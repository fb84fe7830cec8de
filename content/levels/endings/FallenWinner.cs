namespace GameContent;

/// <summary>A winner who was thrown through the target, limp as he is: he pulls himself together in the air.</summary>
internal sealed class FallenWinner : Winner
{
    /// <summary>Metres a second upward at least: he jumps through what bursts.</summary>
    private const float Jump = 4.2f;

    /// <summary>A fist in the face of who is to his left.</summary>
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

    /// <summary>A fist ahead, he shoots out of a hole aslant, and looks at the eye.</summary>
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

    // Metres above the ground where he comes out of a picture, and from the middle of its place at most: nothing else stands there.
    private const float Leap = 0.4f, Aside = 3;

    /// <summary>Metres a second upward there.</summary>
    private const float Low = 2.6f;

    /// <summary>Metres a second to the right and ahead.</summary>
    public Vector2 onward;

    private float? _ground;

    /// <summary>That he is seen from: who leaps out of a picture does so in a calm one.</summary>
    public Vector3 Place => Feet is var feet && _ground is { } ground ? feet with { Y = ground } : feet;

    /// <param name="ragdoll">With the bones of the one who is thrown.</param>
    public static FallenWinner AddTo(SceneObject ragdoll, Vector2 onward)
    {
        var winner = ragdoll.Add<FallenWinner>();
        winner.onward = onward;
        return winner;
    }

    protected override (Vector3 Feet, Vector3 Speed) Rise()
    {
        // It would go on pulling his limbs in.
        if (Get<RagdollRotationHandler>() is { } star)
        {
            star.Enabled = false;
            star.starCollider.OrNone()?.SetActive(false);
        }
        bones = new Transform[DriverBody.Limbs.Length];
        var jump = Jump;
        foreach (var body in Object.AllBelow<Body>(inactive: true))
        {
            var limb = DriverBody.IndexOf(body);
            if (limb < 0)
                continue;
            bones[limb] = body.Transform;
            if (limb == DriverBody.Hips)
                jump = Math.Max(body.Velocity.Y, Jump);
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
            jump = Low;
            feet = new Vector3(Maths.Clamp(feet.X, hole.X - Aside, hole.X + Aside), hole.Y + Leap, feet.Z);
        }
        if (giant != null)
        {
            striking = Striking;
            strikes = BeatenGiant.Struck;
            floor = giant.Top;
            steady = 1;
        }
        // Whoever was seen to hold himself does so without a pause.
        if (Search.First<FlyingFigure>() is { poses.sliding: not null } figure)
        {
            TakePose();
            if (giant != null)
                figure.LetGo();
        }
        return giant?.Blow ?? (feet, new Vector3(onward.X, jump, onward.Y));
    }
}
