namespace GameContent;

/// <summary>Steers a fast thrown character sideways with a finger that is held down and moved. The wind also pushes him.</summary>
internal sealed class Swerve : SidewaysMover
{
    private const float MinSpeed = 4;

    /// <summary>
    /// Sideways speed of the character for each metre between him and the place that the player steers to, in metres per second.
    /// </summary>
    private const float SteerRate = 3;

    /// <summary>Maximum sideways speed of the steered character, in metres per second.</summary>
    private const float MaxSideSpeed = 15;

    private float _windDrift;

    public static Swerve? Ins { get; private set; }

    /// <summary>True if the player can steer the character now.</summary>
    public static bool IsNow => Ins is not null && Thrown is { } body && body.Velocity.Z > MinSpeed;

    /// <summary>
    /// True if the character is about to be thrown. The steering hint is already visible then, because the player has to steer
    /// soon after the throw.
    /// </summary>
    private static bool IsAboutToFly =>
        GameManager.inGameplay && !GameManager.win && RagdollController.Ins is { physicRagdollEnabled: false };

    private static Body? Thrown => Stuntman.Thrown?.ragdollMainRigid;

    /// <param name="maxOffset">How far the character can be steered to each side, in metres.</param>
    /// <param name="windDrift">
    /// How far the wind carries the character to the right if the player doesn't steer against it, in metres.
    /// </param>
    /// <param name="aim">Key of the text that tells what to steer for. Null for a general hint.</param>
    public static void Put(SceneBuilder s, float maxOffset, float windDrift = 0, string? aim = null)
    {
        var swerve = s.Object("Swerve").Add<Swerve>();
        swerve.moveRangeMinMax = maxOffset;
        swerve.viewportPercentToMaxPos = 0.35f;
        swerve._windDrift = windDrift;
        var hint = SteeringHint.Build(Ui.Canvas("Canvas-Swerve", order: 2));
        hint.steersOther = static () => IsNow || IsAboutToFly;
        if (aim != null)
            hint.Tell(aim);
    }

    /// <summary>
    /// Returns how far to the right the finger must move to steer the character to the given offset. The result is a fraction of the
    /// screen's width.
    /// </summary>
    public float FingerTo(float offset) => Maths.Clamp((offset - _windDrift) / moveRangeMinMax, -1, 1) * viewportPercentToMaxPos;

    /// <summary>
    /// Predicted offset of the character after the given time if the finger doesn't move, in metres to the right of the middle.
    /// </summary>
    public float OffsetIn(float seconds, Body thrown) =>
        PlayerInput.PointerHeld || _windDrift != 0
            ? Maths.Lerp(moveTarget + _windDrift, thrown.Position.X, MathF.Exp(-SteerRate * seconds))
            : thrown.Position.X + thrown.Velocity.X * seconds;

    protected override void OnCreated() => Ins = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Ins, this))
            Ins = null;
    }

    protected override void FrameStep()
    {
        if (!FollowPointer())
            return;
        DragTarget(1);
        EndFrame();
    }

    protected override void PhysicsStep()
    {
        if ((PlayerInput.PointerHeld || _windDrift != 0) && IsNow && Thrown is { } body)
            body.Velocity = body.Velocity with { X = Maths.Clamp(
                (moveTarget + _windDrift - body.Position.X) * SteerRate,
                -MaxSideSpeed,
                MaxSideSpeed
            ) };
    }
}
