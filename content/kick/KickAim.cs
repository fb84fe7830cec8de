namespace GameContent;

/// <summary>
/// Lets the player aim a free kick. While the finger is down, its sideways movement turns a row of arrows that leads from the ball to a
/// ring in the goal. When the finger is lifted, the kicker starts to run.
/// </summary>
internal sealed class KickAim : Component
{
    private const int ArrowCount = 13;
    private const float ArrowSpacing = 1.9f;

    /// <summary>The kicker starts to run after this many seconds, even if the finger is still down.</summary>
    private const double MaxWait = 20;

    /// <summary>The ring is drawn this far in front of the camera, in metres, so that no footballer hides it.</summary>
    private const float RingDistance = 2;

    /// <summary>
    /// The ring's scale is this value multiplied by <see cref="RingDistance"/>. A different distance therefore doesn't change the ring's
    /// size on the screen.
    /// </summary>
    private const float RingScale = 0.031f;

    /// <summary>Height of the ring's middle above the goal line, in metres.</summary>
    private const float TargetHeight = 1.5f;

    private StartArea? _start;
    private SceneEvent? _startRun;
    private double _aimingSince = double.MaxValue;
    private bool _isReleased;

    private TransformMoveOnInput _mark = null!;
    private SceneObject _ring = null!;

    public static void Put(SceneBuilder s, float distance, float reach)
    {
        var aim = s.Put("Aim", Line, Paints.Banner, null, Pitch.BallPlace).WithoutShadow().Add<KickAim>();
        var mark = aim._mark = s.Object("Mark", s.Object("GoalLine", at: new Vector3(0, 0, distance))).Add<TransformMoveOnInput>();
        mark.moveRangeMinMax = reach;
        mark.multipierByVelocityMultiplier = 12;
        mark.viewportPercentToMaxPos = 0.16f;
        aim._ring = s.Put("Ring", Ring, Paints.Banner, size: RingDistance * RingScale).WithoutShadow();
        // Hide the ring until the player aims, so that it doesn't cover the keeper.
        aim._ring.SetActive(false);
        BallCurve.Put(s);
    }

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += End;

    protected override void OnDestroyed()
    {
        RagdollController.OnStartJumpEvent -= End;
        // If the player has chosen another level, the menu stays. Give the start button back, so that the new level's aim can take it.
        if (_startRun is { } start)
            _start.OrNone()?.OnPress = start;
    }

    /// <summary>Changes what the start button does: it begins the aiming, not yet the run.</summary>
    private void TakeStart()
    {
        if (_start != null || Search.First<StartArea>() is not { } start)
            return;
        _start = start;
        _startRun = start.OnPress;
        start.OnPress = new SceneEvent();
        start.OnPress.Bind(this, static aim => aim.TakeAim());
    }

    private void TakeAim()
    {
        if (_aimingSince < double.MaxValue)
            return;
        _aimingSince = Time.RealNow;
        _mark.GameplayStart();
        _ring.SetActive(true);
        // Hide the menu, which would cover the goal, and the buttons for choosing a ball, which would cover the hint.
        BoardManager.Instance?.HideControlls();
        PreGameplayBoard.Instance?.HideButtons();
    }

    private void WaitForFinger()
    {
        if (_startRun is { } shoot && _aimingSince < double.MaxValue && (!PlayerInput.AnyHeld || Time.RealNow > _aimingSince + MaxWait))
        {
            _isReleased = !PlayerInput.AnyHeld;
            _startRun = null;
            // Hide the ring, which would otherwise cover the keeper.
            _ring.SetActive(false);
            shoot.Raise();
        }
        // Let the finger curve the ball after the kick.
        if (_isReleased && GameManager.inGameplay)
            _mark.GameplayStop();
    }

    protected override void FrameStep()
    {
        TakeStart();
        WaitForFinger();
        if (LevelUpgrades.Ins is not { } kick)
            return;
        var toMark = _mark.Transform.Position - Transform.Position;
        var slope = toMark.X / toMark.Z;
        Transform.LocalEuler = new Vector3(0, MathF.Atan(slope) * Maths.ToDegrees, 0);
        kick.startVelocityMin.X = kick.startVelocityMin.Z * slope;
        kick.startVelocityMax.X = kick.startVelocityMax.Z * slope;
    }

    protected override void LateStep()
    {
        if (Camera.Main is not { } camera)
            return;
        var toTarget = _mark.Transform.Position + TargetHeight * Vector3.UnitY - camera.Transform.Position;
        _ring.Transform.SetPose(camera.Transform.Position + Maths.Normalise(toTarget) * RingDistance, camera.Transform.Rotation);
    }

    private void End()
    {
        _mark.GameplayStop();
        Object.SetActive(false);
        _ring.SetActive(false);
    }

    /// <summary>The ring where the ball will cross the goal line.</summary>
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
        for (var i = 0; i < ArrowCount; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Beam(new(side * 0.6f, 0.03f, 1.2f + i * ArrowSpacing), new(0, 0.03f, 1.8f + i * ArrowSpacing), 0.36f, 0.03f);
        return mesh.Build("kick aim");
    });
}
