namespace GameContent;

/// <summary>
/// A goalkeeper or crab who holds the balls that touch him, except for the fastest ones. A keeper runs to where the ball will cross the
/// line as soon as it is kicked. If the ball is slow, he has time to run farther, but never into a corner.
/// </summary>
internal sealed class Goalkeeper : Component
{
    private const float ReactionTime = 0.25f;

    /// <summary>The keeper runs out to fetch a ball that is slower than this, in metres per second, if he can reach it.</summary>
    private const float WeakBallSpeed = 5;

    /// <summary>Speed at which the keeper runs out to fetch a ball, in metres per second.</summary>
    private const float FetchSpeed = 7;

    private const float LeanAngle = 14;

    /// <summary>Scale of the keeper when he stands beside the kicker.</summary>
    private const float ScaleBesideKicker = 0.92f;

    /// <summary>The keeper lands this far to the side of the ball that has knocked him over, in metres.</summary>
    private const float FallOffset = 1.05f;

    /// <summary>Distance from the keeper's middle to his outstretched hand, in metres.</summary>
    private const float HandReach = 1.75f;

    /// <summary>Distance from the keeper's middle to his back, in metres.</summary>
    private const float BodyDepth = 0.6f;

    /// <summary>Speed of the keeper halfway between the posts, as a multiple of the average speed.</summary>
    private const float PeakSpeedFactor = 1.5f;

    /// <summary>The keeper begins to dive this long before the ball arrives, in seconds.</summary>
    private const float DiveTime = 0.42f;

    /// <summary>Distance from the keeper's feet to his hand in a dive, in metres.</summary>
    private const float DiveReach = 2.1f;

    /// <summary>Height of a diving keeper above the ground, in metres.</summary>
    private const float DiveHeight = 0.9f;

    /// <summary>After a dive, the keeper lies at this height above the ground, as a fraction of <see cref="DiveHeight"/>.</summary>
    private const float LyingShare = 0.35f;

    /// <summary>How far a diving keeper leans to the side, in degrees.</summary>
    private const float DiveAngle = 72;

    /// <summary>
    /// Time that the keeper takes to rise to his knees, in real seconds. Game time is slow while the ball is in the net.
    /// </summary>
    private const float KneelTime = 0.28f;

    /// <summary>How far a crab tips over, in degrees. Crabs do this instead of diving.</summary>
    private const float CrabTipAngle = 20;

    /// <summary>The keeper can't hold a ball that is faster than this fraction of the strongest ball's speed.</summary>
    private const float UnstoppableShare = 0.9f;

    /// <summary>Speed of a keeper who was hit by a ball that he can't hold, as a fraction of the ball's speed.</summary>
    private const float KeeperSpeedShare = 0.7f;

    /// <summary>How far the ball throws the keeper into the net, in metres.</summary>
    private const float ThrownDistance = 2.3f;

    /// <summary>How far the keeper falls over when the ball throws him into the net, in degrees.</summary>
    private const float ThrownAngle = 75;

    /// <summary>Spin of a keeper whom the ball throws into the net, in degrees per second.</summary>
    private const float ThrownSpin = 240;

    /// <summary>Where the keeper holds the ball, relative to his feet.</summary>
    public static readonly Vector3 BallAtChest = new(0, 1.18f, -0.5f);

    /// <summary>The camera's position relative to the ball while a keeper of scale 1 holds it.</summary>
    private static readonly Vector3 HoldingView = new(0.4f, 0.7f, -3.7f);

    public ObstacleMove walk = null!;

    /// <summary>
    /// How far the keeper can run while the hardest possible shot is in the air, in metres. With 0, he doesn't run to the ball, but walks
    /// back and forth all the time.
    /// </summary>
    public float savingReach;

    /// <summary>
    /// Maximum distance of the keeper from the middle of the goal, in metres for a goal of scale 1. Distant goals have a larger scale.
    /// </summary>
    public float maxOffset = 1.6f;

    /// <summary>Meshes of the keeper with the ball in his hands, and after a goal. If null, the usual mesh stays.</summary>
    public Mesh? holding;
    public Mesh? beaten;

    /// <summary>The keeper's visible figure. It dives even for balls that he can't reach.</summary>
    public MeshRenderer renderer = null!;

    private float _diveProgress;
    private float _diveOffset;
    private float _kneelProgress;

    private Body? _heldBall;

    public bool HasBall => _heldBall != null;

    /// <summary>Velocity of the ball before it touches the keeper.</summary>
    private Vector3 _ballVelocity;
    private float _flightSpeed;
    private float _flightEnd;
    private float _speed;
    private float _reactionLeft;

    /// <summary>The keeper's top speed while he walks from post to post, in metres per second.</summary>
    private Vector3 _maxWalkSpeed;

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += StartSaving;

    protected override void OnFirstFrame() =>
        _maxWalkSpeed = Vector3.Abs(walk.endPosTrans!.Position - Transform.Position) * PeakSpeedFactor / walk.AnimationTime;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= StartSaving;

    /// <summary>Places the keeper behind the kicker at the end of a run. A beaten keeper is on his knees.</summary>
    public void StandBehind(Vector3 kicker)
    {
        Enabled = false;
        walk.Enabled = false;
        Get<ClearView>()!.Enabled = false;
        renderer.Enabled = true;
        Get<Collider>()!.Enabled = false;
        StandUp();
        if (GameManager.win && beaten != null)
            renderer.Mesh = beaten;
        Transform.Position =
            kicker
            + (
                savingReach > 0
                    ? GameManager.win
                        ? new Vector3(1.22f, 0, 1.4f)
                        : new Vector3(1.9f, 0, 1.7f)
                    : new Vector3(1.45f, 0, 6.5f)
            );
        Transform.LocalEuler = new Vector3(0, savingReach > 0 ? 24 : -20, 0);
        // Distant goals are enlarged, and so are their keepers. Undo this here, because the keeper now stands beside the kicker.
        renderer.Transform.LocalScale = new Vector3(ScaleBesideKicker / Transform.Parent!.Scale.X);
    }

    /// <summary>Shows the keeper, even near the camera.</summary>
    public void Appear() => (Get<ClearView>()!.Enabled, renderer.Enabled) = (false, true);

    /// <summary>True if the keeper could still touch the ball before it crosses the line.</summary>
    public bool CanReach(Vector3 ball, Vector3 speed, float line)
    {
        var offset = Transform.Position - ball;
        var size = Transform.Scale.X;
        var time = (line + BodyDepth * Transform.Scale.X - ball.Z) / speed.Z;
        // A keeper who has come out of the goal can still reach a ball that has passed him, if he walks back faster than the ball moves.
        return offset.Z > -BodyDepth * size - Math.Max(0, _maxWalkSpeed.Z - speed.Z) * time
            && Math.Abs(offset.X) < HandReach * size + (_maxWalkSpeed.X + Math.Abs(speed.X)) * time;
    }

    /// <summary>Moves the keeper to the given place, where he watches the ball that has passed him.</summary>
    public void LookAfter(Vector3 place)
    {
        Appear();
        (walk.Enabled, Enabled, Get<Collider>()!.Enabled) = (false, false, false);
        StandUp();
        Transform.Position = place with { Y = 0 };
        Transform.LocalEuler = new Vector3(0, 180, 0);
    }

    public void StandUp()
    {
        _diveProgress = 0;
        renderer.Transform.LocalPosition = renderer.Transform.LocalEuler = default;
    }

    private void StartSaving()
    {
        if (savingReach == 0)
            return;
        var place = Transform.Position;
        _speed = savingReach / (place.Z / LevelUpgrades.Ins!.startVelocityMax.Z - ReactionTime);
        _reactionLeft = ReactionTime;
        walk.Enabled = false;
    }

    protected override void ContactBegan(Contact contact)
    {
        if (GameManager.win || _heldBall != null || contact.OtherBody.OrNone() is not { } ball)
            return;
        _heldBall = ball;
        Search.First<SavedText>()?.Show();
        ball.Kinematic = true;
        walk.Enabled = false;
        Transform.LocalEuler = default;
        StandUp();
        // Keep the keeper visible near the camera, because he has the ball.
        Get<ClearView>()!.Enabled = false;
        renderer.Enabled = true;
        renderer.Mesh = holding == null ? renderer.Mesh : holding;
        // Distant goals are enlarged, and so are their keepers.
        CameraController.Instance?.ChangePositionTargetOffset(HoldingView * Transform.Scale.X, false);
    }

    /// <summary>Throws the keeper into the net when he is hit by a ball that he can't hold.</summary>
    protected override void TriggerBegan(Collider other)
    {
        if (GameManager.win || other.Body is not { } ball)
            return;
        walk.Enabled = false;
        Get<Collider>()!.Enabled = false;
        StandUp();
        // The keeper falls beside the ball.
        _diveOffset = ball.Position.X > Transform.Position.X ? -FallOffset : FallOffset;
        _flightSpeed = _ballVelocity.Z * KeeperSpeedShare;
        _flightEnd = Transform.Position.Z + ThrownDistance * Transform.Parent!.Scale.Z;
        SfxManager.Instance?.PlaySound(ClipType.ragdollHitUgh);
    }

    protected override void PhysicsStep()
    {
        if (CameraController.Instance?.target.OrNone()?.Object.Get<Body>() is not { } ball)
            return;
        _ballVelocity = ball.Velocity;
        // Let a ball that the keeper can't hold fly on through him.
        Get<Collider>()!.IsTrigger =
            savingReach > 0 && _ballVelocity.Z > UnstoppableShare * LevelUpgrades.Ins!.startVelocityMax.Z;
    }

    /// <summary>Makes the keeper dive for a ball that he can't reach, and miss it narrowly.</summary>
    protected override void LateStep()
    {
        if (
            HasBall
            || _flightSpeed > 0
            || !Enabled
            || !GameManager.inGameplay && !GameManager.win
            || CameraController.Instance?.target.OrNone()?.Object.Get<Body>() is not { Kinematic: false } ball
        )
            return;
        var distance = Transform.Position.Z - ball.Position.Z;
        var pace = _ballVelocity.Z;
        if (_diveProgress == 0 && !(pace > WeakBallSpeed && distance > 0 && distance < pace * DiveTime))
            return;
        // End the dive if the ball has stopped in front of the keeper.
        if (_diveProgress >= 2 && distance > 0)
        {
            StandUp();
            return;
        }
        if (_diveProgress == 0)
        {
            var sideways = ball.Position.X + ball.Velocity.X * distance / pace - Transform.Position.X;
            if (Math.Abs(sideways) < DiveReach)
                return;
            _diveOffset = sideways - MathF.CopySign(DiveReach, sideways);
        }
        _diveProgress = Math.Min(_diveProgress + Time.Delta / DiveTime, 2);
        if (GameManager.win && beaten != null && _diveProgress > 1)
            _kneelProgress = Math.Min(_kneelProgress + Time.RealDelta / KneelTime, 1);
        if (_kneelProgress > 0.4f)
            renderer.Mesh = beaten;
        var up = Maths.Soften(_kneelProgress);
        var part = MathF.Sin(Math.Min(_diveProgress, 1) * MathF.PI / 2);
        var high = _diveProgress > 1 ? Math.Max(MathF.Sin(_diveProgress * MathF.PI / 2), LyingShare) : part;
        var turn = Maths.FromEuler(0, 0, -MathF.CopySign(savingReach > 0 ? DiveAngle : CrabTipAngle, _diveOffset) * part);
        // Place the figure in world space, because the keeper leans as he runs. With a local offset, he would sink into the ground or float
        // above it.
        renderer.Transform.SetPose(
            Transform.Position + new Vector3(_diveOffset * part, DiveHeight * high * (1 - up), 0) * Transform.Scale.X,
            Maths.Slerp(Transform.Rotation * turn, Quaternion.Identity, up)
        );
    }

    protected override void FrameStep()
    {
        if (_flightSpeed > 0)
        {
            var at = Transform.Position;
            Transform.Position = at with { Z = Math.Min(at.Z + _flightSpeed * Time.Delta, _flightEnd) };
            Transform.LocalEuler = new Vector3(Maths.MoveTowards(Transform.LocalEuler.X, ThrownAngle, ThrownSpin * Time.Delta), 0, 0);
            renderer.Transform.LocalPosition = new Vector3(_diveOffset * Transform.LocalEuler.X / ThrownAngle, 0, 0);
            return;
        }
        if (_heldBall.OrNone() is { } held)
        {
            held.Transform.Position = Maths.MoveTowards(held.Transform.Position, Transform.ToWorld(BallAtChest), 8 * Time.Delta);
            return;
        }
        if (_speed == 0 || GameManager.win || CameraController.Instance?.target.OrNone() is not { } ball)
            return;
        _reactionLeft -= Time.Delta;
        var place = Transform.Position;
        var pace = ball.Object.Get<Body>()?.Velocity ?? default;
        if (_reactionLeft > 0 || pace.Z < 1 || ball.Position.Z > place.Z)
            return;
        var sideways = ball.Position.X + pace.X * (place.Z - ball.Position.Z) / pace.Z;
        var max = maxOffset * Transform.Parent!.Scale.X;
        var step = Maths.Clamp(Maths.Clamp(sideways, -max, max) - place.X, -_speed * Time.Delta, _speed * Time.Delta);
        var toBall = pace.Z < WeakBallSpeed && Math.Abs(sideways) < max ? Math.Min(FetchSpeed * Time.Delta, place.Z - ball.Position.Z) : 0;
        Transform.Position = place with { X = place.X + step, Z = place.Z - toBall };
        Transform.LocalEuler = new Vector3(0, 0, -LeanAngle * Math.Sign(Maths.Round(step * 100)));
    }
}
