namespace GameContent;

/// <summary>
/// He is seen from beyond the ball, with his face and the stand, as he comes and kicks it into the picture. From then on the eye is close behind
/// the ball, which is bent there, with the goal before it.
/// </summary>
internal sealed class KickView : Component
{
    /// <summary>From where the ball lies.</summary>
    private static readonly Shot Comes = new(new(-0.2f, 1.1f, 4.3f), new(-0.25f, 0.82f, 0), 39, 7);

    /// <summary>Seconds for which the ball is seen to come, in real time: whoever is shown how to bend it is not kept waiting for that.</summary>
    private const float Flies = 0.3f;

    /// <summary>What is left of the usual pace of time then.</summary>
    private const float Pace = 0.36f;

    /// <summary>Of his run, for a player who has seen it that many times: he waits for his shot.</summary>
    private const float Hurry = 2.3f;

    private const int Seen = 2;

    /// <summary>Seconds after the finger has begun a run that is only watched. Who steers is seen from behind, with what he runs to.</summary>
    private const float From = 0.12f;

    private const float NearPlane = 0.3f;

    /// <summary>From where the ball lies to what meets it.</summary>
    private static readonly Vector3 Foot = new(0, 0.05f, -0.55f);

    public Camera lens = null!;

    public ParticleSystem burst = null!;

    /// <summary>Degrees of the lens while the ball flies: down, to the right and to the left.</summary>
    public Vector3 behind;

    /// <summary>Nothing is to be done while he runs.</summary>
    public bool onlyWatched;

    private Vector3 _rest;
    private HeldTime _pace;
    private Vector3 _at;
    private float _time, _flown;
    private bool _isKicked;

    protected override void OnCreated()
    {
        _rest = lens.Transform.LocalPosition;
        RagdollController.OnStartJumpEvent += Kick;
    }

    protected override void OnDestroyed()
    {
        RagdollController.OnStartJumpEvent -= Kick;
        _pace.LetGo();
    }

    private void Kick()
    {
        _isKicked = true;
        burst.Transform.Position = _at + Foot;
        burst.Play();
        _pace.LetGo();
        if (Time.Scale >= 1)
            _pace.Hold(Pace);
    }

    protected override void LateStep()
    {
        // A lesson that has begun in the meantime gives this pace back, not the usual one.
        if (_flown >= Flies)
            _pace.LetGo();
        if (!GameManager.inGameplay || _flown >= Flies || CameraController.Instance is not { target: { } ball })
            return;
        if (_time == 0 && onlyWatched && GameManager.Instance is { AttemptsEndCounter: >= Seen })
            _pace.Hold(Hurry);
        _time += Time.Delta;
        if (_isKicked)
            _flown += Time.RealDelta;
        else
            _at = ball.Position;
        if (_flown >= Flies)
            End();
        else if (onlyWatched && _time > From)
            Show();
    }

    private void Show()
    {
        lens.Transform.SetPose(_at + Comes.Eye, Comes.Rotation);
        lens.Zoom = lens.ZoomTo(Comes.View);
        lens.Near = NearPlane;
    }

    private void End()
    {
        // The eye flies on through him.
        Search.First<GoalCheer>()?.Show(false);
        if (CameraController.Instance is { } view)
            view.ChangePositionTargetOffset(view.positionOffsetTarget, true);
        (lens.Transform.LocalPosition, lens.Transform.LocalRotation) = (_rest, Maths.FromEuler(behind));
        lens.Zoom = 1;
    }
}
