namespace GameContent;

/// <summary>A finger that is held down and moves takes the one who was thrown aside, as long as he is fast. So does the wind.</summary>
internal sealed class Swerve : SidewaysMover
{
    private const float Slow = 4;

    // The share of his way that he goes in a second, and the most of it in metres.
    private const float Rate = 3;
    private const float Most = 15;

    private float _wind;

    public static Swerve? Ins { get; private set; }

    /// <summary>It is in the player's hands where he goes.</summary>
    public static bool IsNow => Ins is not null && Thrown is { } body && body.Velocity.Z > Slow;

    /// <summary>He is about to be thrown: who is told how to steer only then has passed the first thing to steer for.</summary>
    private static bool IsSwungAt => GameManager.inGameplay && !GameManager.win && RagdollController.Ins is { physicRagdollEnabled: false };

    private static Body? Thrown => Stuntman.Thrown?.ragdollMainRigid;

    /// <param name="reach">To each side, in metres.</param>
    /// <param name="wind">As many metres to the right he is carried who does not steer against it.</param>
    /// <param name="aim">The text that tells what there is to steer for; none: only that he is steered.</param>
    public static void Put(SceneBuilder s, float reach, float wind = 0, string? aim = null)
    {
        var swerve = s.Object("Swerve").Add<Swerve>();
        swerve.moveRangeMinMax = reach;
        swerve.viewportPercentToMaxPos = 0.35f;
        swerve._wind = wind;
        var hint = SteeringHint.Build(Ui.Canvas("Canvas-Swerve", order: 2));
        hint.leadsOther = static () => IsNow || IsSwungAt;
        if (aim != null)
            hint.Tell(aim);
    }

    /// <summary>The share of the screen's width that the finger goes to the right to bring him there.</summary>
    public float FingerTo(float aside) => Maths.Clamp((aside - _wind) / moveRangeMinMax, -1, 1) * viewportPercentToMaxPos;

    /// <summary>Where he is after some seconds, to the right of the middle, if the finger stays.</summary>
    public float AsideIn(float seconds, Body thrown) =>
        PlayerInput.PointerHeld || _wind != 0
            ? Maths.Lerp(moveTarget + _wind, thrown.Position.X, MathF.Exp(-Rate * seconds))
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
        if ((PlayerInput.PointerHeld || _wind != 0) && IsNow && Thrown is { } body)
            body.Velocity = body.Velocity with { X = Maths.Clamp((moveTarget + _wind - body.Position.X) * Rate, -Most, Most) };
    }
}
