namespace GameContent;

/// <summary>
/// As long as the finger is down it turns the way of the ball, which leads to a mark on the goal line. When it lifts, he
/// takes his run.
/// </summary>
internal sealed class KickAim : Component
{
    private const int Arrows = 13;
    private const float Gap = 1.9f;

    /// <summary>Seconds after which he does not wait any more for a finger that somebody has forgotten.</summary>
    private const double Patience = 20;

    /// <summary>Metres before the eye where the ring is drawn: nobody stands there.</summary>
    private const float Near = 2;

    /// <summary>Of the ring, for each metre before the eye: it is as large in the picture however far off the goal is.</summary>
    private const float Size = 0.031f;

    /// <summary>Metres of its middle above the goal line.</summary>
    private const float High = 1.5f;

    private SceneEvent? _shoot;
    private double _since = double.MaxValue;
    private bool _isSetUp;
    private bool _isAimed;

    private TransformMoveOnInput _mark = null!;
    private SceneObject _ring = null!;

    public static void Put(SceneBuilder s, float distance, float reach)
    {
        var aim = s.Put("Aim", Line, Paints.Banner, null, Pitch.Spot).WithoutShadow().Add<KickAim>();
        var mark = aim._mark = s.Object("Mark", s.Object("GoalLine", at: new Vector3(0, 0, distance))).Add<TransformMoveOnInput>();
        mark.moveRangeMinMax = reach;
        mark.multipierByVelocityMultiplier = 12;
        mark.viewportPercentToMaxPos = 0.16f;
        aim._ring = s.Put("Ring", Ring, Paints.Banner, size: Near * Size).WithoutShadow();
        // Who waits before the goal is seen until the finger aims.
        aim._ring.SetActive(false);
        Bend.Put(s);
    }

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += End;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= End;

    /// <summary>What would start the run has to wait.</summary>
    private void TakeStart()
    {
        if (_isSetUp || Search.First<StartArea>() is not { } start)
            return;
        _isSetUp = true;
        _shoot = start.OnPress;
        start.OnPress = new SceneEvent();
        start.OnPress.Bind(this, static aim => aim.TakeAim());
    }

    private void TakeAim()
    {
        if (_since < double.MaxValue)
            return;
        _since = Time.RealNow;
        _mark.GameplayStart();
        _ring.SetActive(true);
        // They lie over the goal, and the balls to choose from over what there is to do.
        BoardManager.Instance?.HideControlls();
        PreGameplayBoard.Instance?.HideButtons();
    }

    private void WaitForFinger()
    {
        if (_shoot is { } shoot && _since < double.MaxValue && (!PlayerInput.AnyHeld || Time.RealNow > _since + Patience))
        {
            _isAimed = !PlayerInput.AnyHeld;
            _shoot = null;
            // It would hide who keeps the goal.
            _ring.SetActive(false);
            shoot.Raise();
        }
        // The next touch is for the ball in the air.
        if (_isAimed && GameManager.inGameplay)
            _mark.GameplayStop();
    }

    protected override void FrameStep()
    {
        TakeStart();
        WaitForFinger();
        if (LevelUpgrades.Ins is not { } kick)
            return;
        var way = _mark.Transform.Position - Transform.Position;
        var aside = way.X / way.Z;
        Transform.LocalEuler = new Vector3(0, MathF.Atan(aside) * Maths.ToDegrees, 0);
        kick.startVelocityMin.X = kick.startVelocityMin.Z * aside;
        kick.startVelocityMax.X = kick.startVelocityMax.Z * aside;
    }

    protected override void LateStep()
    {
        if (Camera.Main is not { } eye)
            return;
        var way = _mark.Transform.Position + High * Vector3.UnitY - eye.Transform.Position;
        _ring.Transform.SetPose(eye.Transform.Position + Maths.Normalise(way) * Near, eye.Transform.Rotation);
    }

    private void End()
    {
        _mark.GameplayStop();
        Object.SetActive(false);
        _ring.SetActive(false);
    }

    /// <summary>Where the ball will cross the goal line.</summary>
    private static Mesh Ring => ContentStore.Shared("mesh kick ring", static () =>
    {
        var mesh = new MeshBuilder(867) { Variation = 0 }.Paint(Palette.ConeOrange).Blob(default, 0.3f, 0, 1);
        for (var i = 0; i < 24; i++)
        {
            var ((sin, cos), (next, up)) = (MathF.SinCos(i * MathF.Tau / 24), MathF.SinCos((i + 1) * MathF.Tau / 24));
            mesh.Rod(new Vector3(sin, cos, 0) * 1.5f, new Vector3(next, up, 0) * 1.5f, 0.26f, 6);
        }
        return mesh.Build("kick ring");
    });

    public static Mesh Line => ContentStore.Shared("mesh kick aim", static () =>
    {
        var mesh = new MeshBuilder(866) { Variation = 0 }.Paint(Palette.ConeOrange);
        for (var i = 0; i < Arrows; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Beam(new(side * 0.6f, 0.03f, 1.2f + i * Gap), new(0, 0.03f, 1.8f + i * Gap), 0.36f, 0.03f);
        return mesh.Build("kick aim");
    });
}
