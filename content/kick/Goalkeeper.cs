namespace GameContent;

/// <summary>
/// Holds what meets him. One who looks at the ball goes to where it will cross the line as soon as it is kicked: a weak one
/// gives him the time to come farther, but never into a corner.
/// </summary>
internal sealed class Goalkeeper : Component
{
    private const float Reaction = 0.25f;

    // Metres a second: a ball that is slower, and that he gets in any case, he runs out to fetch.
    private const float Weak = 5;
    private const float Fetching = 7;

    private const float Lean = 14;

    /// <summary>Of his size: beside the other one he is as tall as that.</summary>
    private const float AtRest = 0.92f;

    /// <summary>Metres from the ball that has thrown him.</summary>
    private const float Beside = 1.05f;

    // Metres from his middle to a hand, and to his back, with the ball there.
    private const float Wide = 1.75f;
    private const float Deep = 0.6f;

    /// <summary>In the middle of his way, times what he would need for it at an even pace.</summary>
    private const float Peak = 1.5f;

    // Seconds before the ball is there, metres from his feet to a hand, metres off the ground, the share of them that is left
    // once he lies there, and degrees.
    private const float Leaps = 0.42f;
    private const float Stretch = 2.1f;
    private const float DiveHeight = 0.9f;
    private const float Lies = 0.35f;
    private const float DiveTurn = 72;

    /// <summary>Seconds in real time, as the ball in the net is seen slowly, in which he gets up on his knees.</summary>
    private const float Kneels = 0.28f;

    /// <summary>Degrees of who has more than two legs.</summary>
    private const float Tips = 20;

    /// <summary>The share of the strongest ball's speed that he cannot hold any more.</summary>
    private const float TooStrong = 0.9f;

    // What it leaves to itself and gives to him, as shares of its speed.
    private const float BallKept = 0.8f;
    private const float Given = 0.7f;

    // Metres into the net, and degrees that he falls over, in all and a second.
    private const float Thrown = 2.3f;
    private const float ThrownTurn = 75;
    private const float ThrownSpin = 240;

    /// <summary>Above and before his feet: there he holds it.</summary>
    public static readonly Vector3 Chest = new(0, 1.18f, -0.5f);

    /// <summary>From there one sees whom it belongs to now.</summary>
    private static readonly Vector3 Seen = new(0.4f, 0.7f, -3.7f);

    public ObstacleMove walk = null!;

    /// <summary>Metres that he comes while the strongest ball is on its way; 0: he goes on to and fro.</summary>
    public float saves;

    /// <summary>Metres beside the middle of a goal of usual size to which he comes at most, however slow the ball is.</summary>
    public float farthest = 1.6f;

    /// <summary>How he looks with the ball in his hands, and when it is in the net.</summary>
    public Mesh? holding;
    public Mesh? beaten;

    /// <summary>What is seen of him: it throws itself at a ball that he will not get.</summary>
    public MeshRenderer look = null!;

    private float _dive;
    private float _reach;
    private float _kneels;

    private Body? _held;

    public bool HasBall => _held != null;

    /// <summary>Of the ball before it meets him.</summary>
    private Vector3 _pace;
    private float _flight;
    private float _end;
    private float _speed;
    private float _wait;

    /// <summary>Metres a second from post to post, at the most.</summary>
    private Vector3 _fastest;

    protected override void OnCreated() => RagdollController.OnStartJumpEvent += Watch;

    protected override void OnFirstFrame() =>
        _fastest = Vector3.Abs(walk.endPosTrans!.Position - Transform.Position) * Peak / walk.AnimationTime;

    protected override void OnDestroyed() => RagdollController.OnStartJumpEvent -= Watch;

    /// <summary>When all is over he is there behind the one who has kicked. A man who is beaten is on his knees.</summary>
    public void StandBehind(Vector3 kicker)
    {
        Enabled = false;
        walk.Enabled = false;
        Get<ClearView>()!.Enabled = false;
        look.Enabled = true;
        Get<Collider>()!.Enabled = false;
        StandUp();
        if (GameManager.win && beaten != null)
            look.Mesh = beaten;
        Transform.Position =
            kicker
            + (
                saves > 0
                    ? GameManager.win
                        ? new Vector3(1.22f, 0, 1.4f)
                        : new Vector3(1.9f, 0, 1.7f)
                    : new Vector3(1.45f, 0, 6.5f)
            );
        Transform.LocalEuler = new Vector3(0, saves > 0 ? 24 : -20, 0);
        // Goals that are farther away are larger, and he with them.
        look.Transform.LocalScale = new Vector3(AtRest / Transform.Parent!.Scale.X);
    }

    /// <summary>Nothing hides him any more.</summary>
    public void Appear() => (Get<ClearView>()!.Enabled, look.Enabled) = (false, true);

    /// <summary>However he runs, before the ball is over the line.</summary>
    public bool CanReach(Vector3 ball, Vector3 speed, float line)
    {
        var way = Transform.Position - ball;
        var size = Transform.Scale.X;
        var time = (line + Deep * Transform.Scale.X - ball.Z) / speed.Z;
        // One who runs back to his post may overtake it.
        return way.Z > -Deep * size - Math.Max(0, _fastest.Z - speed.Z) * time
            && Math.Abs(way.X) < Wide * size + (_fastest.X + Math.Abs(speed.X)) * time;
    }

    /// <summary>The ball is past him: he stands there, and looks where it flies.</summary>
    public void LookAfter(Vector3 place)
    {
        Appear();
        (walk.Enabled, Enabled, Get<Collider>()!.Enabled) = (false, false, false);
        StandUp();
        Transform.Position = place with { Y = 0 };
        Transform.LocalEuler = new Vector3(0, 180, 0);
    }

    /// <summary>However he has thrown himself at a ball.</summary>
    public void StandUp()
    {
        _dive = 0;
        look.Transform.LocalPosition = look.Transform.LocalEuler = default;
    }

    private void Watch()
    {
        if (saves == 0)
            return;
        var place = Transform.Position;
        _speed = saves / (place.Z / LevelUpgrades.Ins!.startVelocityMax.Z - Reaction);
        _wait = Reaction;
        walk.Enabled = false;
    }

    protected override void ContactBegan(Contact contact)
    {
        if (GameManager.win || _held != null || contact.OtherBody.OrNone() is not { } ball)
            return;
        if (saves > 0 && _pace.Z > TooStrong * LevelUpgrades.Ins!.startVelocityMax.Z)
        {
            FlyOff(ball);
            return;
        }
        _held = ball;
        Search.First<SavedCall>()?.Show();
        ball.Kinematic = true;
        walk.Enabled = false;
        Transform.LocalEuler = default;
        StandUp();
        // Who has it is worth the look, however near.
        Get<ClearView>()!.Enabled = false;
        look.Enabled = true;
        look.Mesh = holding == null ? look.Mesh : holding;
        CameraController.Instance?.ChangePositionTargetOffset(Seen, false);
    }

    /// <summary>He has it in his hands, and both are in the net.</summary>
    private void FlyOff(Body ball)
    {
        walk.Enabled = false;
        Get<Collider>()!.Enabled = false;
        ball.Velocity = _pace * BallKept;
        StandUp();
        // He falls beside it.
        _reach = ball.Position.X > Transform.Position.X ? -Beside : Beside;
        _flight = _pace.Z * Given;
        _end = Transform.Position.Z + Thrown * Transform.Parent!.Scale.Z;
        SfxManager.Instance?.PlaySound(ClipType.ragdollHitUgh);
    }

    protected override void PhysicsStep()
    {
        if (CameraController.Instance?.target.OrNone()?.Object.Get<Body>() is { } ball)
            _pace = ball.Velocity;
    }

    /// <summary>Right before a ball that he does not get crosses the line he leaps for it, and misses it by a hand.</summary>
    protected override void LateStep()
    {
        if (
            HasBall
            || _flight > 0
            || !Enabled
            || !GameManager.inGameplay && !GameManager.win
            || CameraController.Instance?.target.OrNone()?.Object.Get<Body>() is not { Kinematic: false } ball
        )
            return;
        var way = Transform.Position.Z - ball.Position.Z;
        var pace = _pace.Z;
        if (_dive == 0 && !(pace > Weak && way > 0 && way < pace * Leaps))
            return;
        // It has not come as far as he.
        if (_dive >= 2 && way > 0)
        {
            StandUp();
            return;
        }
        if (_dive == 0)
        {
            var aside = ball.Position.X + ball.Velocity.X * way / pace - Transform.Position.X;
            if (Math.Abs(aside) < Stretch)
                return;
            _reach = aside - MathF.CopySign(Stretch, aside);
        }
        _dive = Math.Min(_dive + Time.Delta / Leaps, 2);
        if (GameManager.win && beaten != null && _dive > 1)
            _kneels = Math.Min(_kneels + Time.RealDelta / Kneels, 1);
        if (_kneels > 0.4f)
            look.Mesh = beaten;
        var up = Maths.Soften(_kneels);
        var part = MathF.Sin(Math.Min(_dive, 1) * MathF.PI / 2);
        var high = _dive > 1 ? Math.Max(MathF.Sin(_dive * MathF.PI / 2), Lies) : part;
        var turn = Maths.FromEuler(0, 0, -MathF.CopySign(saves > 0 ? DiveTurn : Tips, _reach) * part);
        // He leans as he runs: beside him, the ground would be higher or lower.
        look.Transform.SetPose(
            Transform.Position + new Vector3(_reach * part, DiveHeight * high * (1 - up), 0) * Transform.Scale.X,
            Maths.Slerp(Transform.Rotation * turn, Quaternion.Identity, up)
        );
    }

    protected override void FrameStep()
    {
        if (_flight > 0)
        {
            var at = Transform.Position;
            Transform.Position = at with { Z = Math.Min(at.Z + _flight * Time.Delta, _end) };
            Transform.LocalEuler = new Vector3(Maths.MoveTowards(Transform.LocalEuler.X, ThrownTurn, ThrownSpin * Time.Delta), 0, 0);
            look.Transform.LocalPosition = new Vector3(_reach * Transform.LocalEuler.X / ThrownTurn, 0, 0);
            return;
        }
        if (_held.OrNone() is { } held)
        {
            held.Transform.Position = Maths.MoveTowards(held.Transform.Position, Transform.Position + Chest, 8 * Time.Delta);
            return;
        }
        if (_speed == 0 || GameManager.win || CameraController.Instance?.target.OrNone() is not { } ball)
            return;
        _wait -= Time.Delta;
        var place = Transform.Position;
        var pace = ball.Object.Get<Body>()?.Velocity ?? default;
        if (_wait > 0 || pace.Z < 1 || ball.Position.Z > place.Z)
            return;
        var aside = ball.Position.X + pace.X * (place.Z - ball.Position.Z) / pace.Z;
        var most = farthest * Transform.Parent!.Scale.X;
        var step = Maths.Clamp(Maths.Clamp(aside, -most, most) - place.X, -_speed * Time.Delta, _speed * Time.Delta);
        var toBall = pace.Z < Weak && Math.Abs(aside) < most ? Math.Min(Fetching * Time.Delta, place.Z - ball.Position.Z) : 0;
        Transform.Position = place with { X = place.X + step, Z = place.Z - toBall };
        Transform.LocalEuler = new Vector3(0, 0, -Lean * Math.Sign(Maths.Round(step * 100)));
    }
}
