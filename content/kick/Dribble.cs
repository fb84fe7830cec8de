namespace GameContent;

/// <summary>From the tap to the kick he runs with the ball, and the finger leads him past what stands in the sand.</summary>
internal sealed class Dribble : SidewaysMover
{
    /// <summary>Metres from where he begins to where he kicks.</summary>
    public const float Way = 42;

    /// <summary>Seconds for them.</summary>
    public const float Run = 5;

    /// <summary>Metres that the finger leads him to each side, and the share of the screen's width that it moves for them.</summary>
    public const float Aside = 4.2f, Finger = 0.3f;

    /// <summary>What is left of the weakest kick after each thing that he runs into. Who has all the strength does not feel it.</summary>
    private const float Kept = 0.93f;

    /// <summary>The share of his way to the side that he goes in a second.</summary>
    private const float Haste = 6;

    // The ball runs ahead of his feet: by metres, and so often in a second.
    private const float Ahead = 0.5f;
    private const float Touches = 2.5f;

    /// <summary>The eye from the ball: over him, one sees the gaps that come next.</summary>
    private static readonly Vector3 FromAbove = new(1.3f, 3.7f, -8);

    /// <summary>Shows where the ball will go.</summary>
    public SceneObject arrows = null!;

    public SceneObject touch = null!;

    public Transform ball = null!;

    private float _foot;
    private float _time;

    public static void AddTo(SceneBuilder s, RearWheelDrive kicker)
    {
        var dribble = kicker.Object.Add<Dribble>();
        (dribble.moveRangeMinMax, dribble.viewportPercentToMaxPos) = (Aside, Finger);
        dribble.arrows = s.Put("Way", KickAim.Line, Paints.Matte, kicker.Object, Pitch.Spot).WithoutShadow();
        // He and the ball, to coins and surfboards. With a body of its own: what it meets is no crash.
        var touch = dribble.touch = s.Object("Touch", kicker.Object, Pitch.Spot);
        touch.Layer = RearWheelDrive.CarLayerValue;
        touch.Add<Body>().Kinematic = true;
        touch.AddSolid(new Vector3(-0.1f, 0.8f, -0.4f), new Vector3(1.1f, 1.2f, 1.4f));
        var balls = kicker.Below<BallSelection>()!;
        dribble.ball = balls.Transform;
        foreach (var ball in balls.balls)
            ball.startPositionCameraOffset = FromAbove;
    }

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += End;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= End;

    protected override void OnFirstFrame() => _foot = ball.LocalPosition.Z;

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
            return;
        if (_time == 0)
            TakeHeldPointer();
        if (FollowPointer())
            DragTarget(1);
        EndFrame();
        _time += Time.Delta;
        var part = Maths.Clamp01(_time / Run);
        Transform.LocalPosition = new Vector3(Maths.Lerp(Transform.LocalPosition.X, moveTarget, Haste * Time.Delta), 0, Way * part);
        ball.LocalPosition = ball.LocalPosition with { Z = _foot + Ahead * Math.Abs(MathF.Sin(_time * Touches * MathF.PI)) * Maths.Clamp01((1 - part) * 8) };
        ball.LocalEuler = new Vector3(Way * part / Balls.Radius * Maths.ToDegrees, 0, 0);
    }

    public static void Stumble() => LevelUpgrades.Ins?.startVelocityMin *= Kept;

    private void End()
    {
        touch.SetActive(false);
        arrows.SetActive(false);
        Enabled = false;
    }
}
