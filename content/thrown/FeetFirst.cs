namespace GameContent;

/// <summary>Who has hit the target is thrown through it, lands on his feet and cheers to whoever watches.</summary>
internal sealed class FeetFirst : Component
{
    private static readonly Vector3[] Flying = new FighterPose
    {
        Chest = new(-14, 0, 0),
        Head = new(-8, 0, 0),
        LeftArm = new(-20, 0, -112),
        RightArm = new(-20, 0, -112),
        LeftLeg = new(-34, 0, -26),
        LeftTibia = new(46, 0, 0),
        RightLeg = new(10, 0, -26),
        RightTibia = new(40, 0, 0),
    }.Limbs;

    private static readonly FighterPose ArmsUp = new()
    {
        Chest = new(-8, 0, 0),
        Head = new(-10, 0, 0),
        LeftArm = new(-10, 0, -152),
        RightArm = new(-10, 0, -152),
        LeftLeg = new(0, 0, -14),
        RightLeg = new(0, 0, -14),
    };

    private static readonly Vector3[] Cheering = ArmsUp.Limbs;

    private static readonly Vector3[] Waving = (ArmsUp with { Chest = new(-4, 0, 5), LeftArm = new(-10, 0, -118), RightArm = new(-10, 0, -118), LeftForeArm = new(0, 0, -34), RightForeArm = new(0, 0, -34) }).Limbs;

    /// <summary>Metres a second upward at least: he jumps through what bursts.</summary>
    private const float Jump = 4.2f;

    /// <summary>Seconds for which he holds his arms one way.</summary>
    private const float Beat = 0.32f;

    /// <summary>How soon he takes a pose.</summary>
    private const float Pace = 11;

    /// <summary>Metres before him where a wall stops him.</summary>
    private const float Room = 0.7f;

    private static readonly int Ground = Layers.Mask("Default");

    /// <summary>Metres a second to the right and ahead.</summary>
    public Vector2 onward;

    private readonly Transform[] _bones = new Transform[DriverBody.Limbs.Length];
    private Vector3 _speed;
    private bool _isUp;
    private float _stood;

    /// <param name="ragdoll">With the bones of the one who is thrown.</param>
    public static void AddTo(SceneObject ragdoll, Vector2 onward) => ragdoll.Add<FeetFirst>().onward = onward;

    protected override void FrameStep()
    {
        if (!GameManager.win)
            return;
        if (!_isUp)
            Rise();
        if (_speed != default)
            Fly();
        else
            _stood += Time.Delta;
        var pose = _speed != default ? Flying : _stood % (2 * Beat) < Beat ? Cheering : Waving;
        var part = 1 - MathF.Exp(-Pace * Time.Delta);
        for (var i = 0; i < _bones.Length; i++)
        {
            _bones[i].LocalPosition = Maths.Lerp(_bones[i].LocalPosition, DriverBody.Limbs[i].Joint, part);
            _bones[i].LocalRotation = Maths.Lerp(_bones[i].LocalRotation, Maths.FromEuler(pose[i]), part);
        }
        if (Camera.Main is { } eye)
            Transform.Rotation = Maths.LookRotation((eye.Transform.Position - Transform.Position) with { Y = 0 });
    }

    /// <summary>From now on nothing pushes him.</summary>
    private void Rise()
    {
        _isUp = true;
        // It would go on pulling his limbs in.
        if (Get<RagdollRotationHandler>() is { } star)
        {
            star.Enabled = false;
            star.starCollider.OrNone()?.SetActive(false);
        }
        foreach (var body in Object.AllBelow<Body>(inactive: true))
        {
            var limb = Array.FindIndex(DriverBody.Limbs, limb => limb.Name == body.Object.Name);
            // A hat is no limb.
            if (limb < 0)
                continue;
            _bones[limb] = body.Transform;
            if (limb == DriverBody.Hips)
                _speed = new Vector3(onward.X, Math.Max(body.Velocity.Y, Jump), onward.Y);
            (body.Kinematic, body.Interpolation) = (true, Interpolation.None);
            body.Get<Collider>()?.Enabled = false;
            body.Object.SetActive(true);
        }
        var hips = _bones[DriverBody.Hips];
        var (place, turn) = (hips.Position, hips.Rotation);
        Transform.Position = place - DriverBody.Limbs[DriverBody.Hips].Joint;
        hips.SetPose(place, turn);
    }

    private void Fly()
    {
        var at = Transform.Position;
        _speed += PhysicsWorld.Gravity * Time.Delta;
        if (Casts.Ray(at + Vector3.UnitY, Vector3.UnitZ * Math.Sign(_speed.Z), out _, Room, Ground, triggers: false))
            _speed.Z = 0;
        var next = at + _speed * Time.Delta;
        if (_speed.Y < 0 && Casts.Ray(at + Vector3.UnitY, -Vector3.UnitY, out var ground, 1 + at.Y - next.Y, Ground, triggers: false))
            (next, _speed) = (next with { Y = ground.Point.Y }, default);
        Transform.Position = next;
    }
}
