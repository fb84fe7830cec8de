namespace GameContent;

/// <summary>
/// Shows both fighters as large as possible, whatever their distance, and zooms in a little at each hit. After a knock-out it
/// shows the fall, and then the winner.
/// </summary>
internal sealed class FightView : Component
{
    /// <summary>Distance from the middle of a fighter to his outstretched glove, in metres.</summary>
    private const float FighterHalfWidth = 0.98f;

    /// <summary>Largest zoom. At this zoom, the fighters still fit between the health bars above and the buttons below.</summary>
    private const float MaxZoom = 1.8f;

    /// <summary>
    /// Smallest zoom. If the fighters are even farther apart, they may be partly behind the health bars or outside the frame.
    /// </summary>
    private const float MinZoom = 0.8f;

    /// <summary>Zoom for the cheering winner, who stands right in front of the camera.</summary>
    private const float WinnerZoom = 0.76f;

    private static readonly Shot Winner = new(new(0, 0.7f, 3.2f), new(0, 1.15f, 0), 50);

    /// <summary>Height above the winner's feet at which the camera looks while the result is shown, in metres.</summary>
    private const float ResultLookHeight = 0.62f;

    /// <summary>Distance from the winner to the camera while the result is shown, as a multiple of the distance before.</summary>
    private const float ResultDistance = 1.5f;

    /// <summary>Time from the loser's fall until the result screen moves in, in seconds.</summary>
    private const float ResultDelay = 1.5f;

    /// <summary>The camera's place while the loser flies: beside the fighters, and so low that his flight is visible.</summary>
    private static readonly Vector3 BesideFall = new(4.3f, 0.55f, -0.5f);

    /// <summary>The camera's place while the loser lies on the floor: higher up, to show all of him at the winner's feet.</summary>
    private static readonly Vector3 BesideLying = new(4.2f, 2, 0.3f);

    /// <summary>Height at which the camera looks while the loser flies, in metres above the floor of the ring.</summary>
    private const float FlyingHeight = 1.35f;

    /// <summary>Height at which the camera looks while the loser lies on the floor, in metres above the floor of the ring.</summary>
    private const float LyingHeight = 0.95f;

    /// <summary>
    /// The point that the camera looks at while the loser flies, as a fraction of the distance from the winner to the loser.
    /// </summary>
    private const float LoserShareFlying = 0.5f;

    /// <summary>
    /// The point that the camera looks at while the loser lies on the floor, as a fraction of the distance from the winner to the
    /// loser.
    /// </summary>
    private const float LoserShareLying = 0.62f;

    /// <summary>Smoothing rate with which the camera moves to its place beside the beaten fighter, per second.</summary>
    private const float FollowRate = 6;

    /// <summary>Duration of the slow motion at the last hit, in seconds of real time.</summary>
    private const float HoldTime = 0.45f;

    /// <summary>Time scale during the last hit.</summary>
    private const float HeldTimeScale = 0.16f;

    private const float ZoomByHit = 0.2f;

    /// <summary>Sideways tilt of the camera, in degrees.</summary>
    private const float Tilt = 4;

    /// <summary>Additional tilt at a hit, in degrees.</summary>
    private const float TiltByHit = 5;

    /// <summary>How fast the camera zooms and turns: the change per second, relative to the remaining difference.</summary>
    private const float ZoomRate = 3;

    /// <summary>The effect of a hit starts at 1 and decreases by this much per second.</summary>
    private const float HitDecay = 2.4f;

    private Camera _camera = null!;
    private CheeringWinner _victor = null!;
    private FighterController[] _fighters = [];
    private float _health;
    private float _hit;
    private float _zoom = 1;

    /// <summary>Direction in which the camera looks to see both fighters: metres to the right for each metre ahead.</summary>
    private float _turn;
    private readonly PageFraming _page = new();
    private TimeScaleHold _time;
    private float _winnerShare;
    private Vector3 _place;
    private Quaternion _rotation;

    protected override void OnCreated() => (_camera, _victor) = (Get<Camera>()!, Get<CheeringWinner>()!);

    protected override void LateStep()
    {
        if (_fighters.Length < 2 || Array.Exists(_fighters, static one => one == null))
            _fighters = [.. Search.All<FighterController>()];
        var targetZoom = GameManager.win && _victor.SinceFall < 0 ? _time.Since < HoldTime ? _zoom : 1 : WinnerZoom;
        var turn = 0f;
        var health = 0f;
        if (_fighters.Length >= 2 && !GameManager.win && (GameManager.inGameplay || !GameManager.wasInGameplay))
        {
            var left = float.MaxValue;
            var right = float.MinValue;
            foreach (var fighter in _fighters)
            {
                // Use the middle of the visible body, because a staggering fighter bends far away from the place where he stands.
                var offset = fighter.skinnedMesh!.Bounds.Center - _camera.Transform.Position;
                var across = Vector3.Dot(offset, _camera.Transform.Right);
                var ahead = Math.Max(Vector3.Dot(offset, _camera.Transform.Forward), 1);
                left = Math.Min(left, (across - FighterHalfWidth) / ahead);
                right = Math.Max(right, (across + FighterHalfWidth) / ahead);
                health += fighter.fighterHealthController.currentHealth;
            }
            turn = (left + right) / 2;
            targetZoom =
                Maths.Clamp(2 * MathF.Tan(_camera.FieldOfView / 2 * Maths.ToRadians) * _camera.Aspect / (right - left), MinZoom, MaxZoom);
        }
        _hit = health < _health ? 1 : Math.Max(_hit - HitDecay * Time.RealDelta, 0);
        _health = health;
        _zoom = Maths.Lerp(_zoom, targetZoom, Maths.Clamp01(ZoomRate * Time.RealDelta));
        _camera.Zoom = _zoom * (1 + ZoomByHit * _hit * _hit);
        _turn = Maths.Lerp(_turn, turn, Maths.Clamp01(ZoomRate * Time.RealDelta));
        // Set the camera's whole rotation, because the rig that carries the camera may have tilted it.
        _camera.Transform.Rotation =
            Maths.FromEuler(0, MathF.Atan(_turn) * Maths.ToDegrees, 0)
            * Maths.LookRotation(_camera.Transform.Forward)
            * Maths.FromEuler(0, 0, Tilt + TiltByHit * _hit);
        if (!GameManager.win)
        {
            _place = _camera.Transform.Position;
            _rotation = _camera.Transform.Rotation;
        }
        else if (_victor.Player is { targetOpponent: { } loser } winner)
            Show(winner.Trans, loser.ragdollMainRigid.Transform);
    }

    private void Show(Transform winner, Transform loser)
    {
        // Keep the camera still during the last hit, which is shown in slow motion. After that, follow the loser's flight.
        _time.HoldFor(HoldTime, HeldTimeScale);
        if (_time.Since < HoldTime)
        {
            _camera.Transform.Position = _place;
            _camera.Transform.Rotation = _rotation;
            return;
        }
        if (_victor.SinceFall < 0)
        {
            var lying = _victor.WalkShare;
            var middle = Vector3.Lerp(winner.Position, loser.Position, Maths.Lerp(LoserShareFlying, LoserShareLying, lying)) with { Y = 0 };
            var blend = Maths.Clamp01(FollowRate * Time.RealDelta);
            _place = Maths.Lerp(_place, middle + Maths.Lerp(BesideFall, BesideLying, lying), blend);
            _rotation = Maths.Slerp(
                _rotation,
                Maths.LookRotation(middle + new Vector3(0, Maths.Lerp(FlyingHeight, LyingHeight, lying), 0) - _place),
                blend
            );
            _camera.Transform.Position = _place;
            _camera.Transform.Rotation = _rotation;
            return;
        }
        if (_victor.SinceFall > ResultDelay)
            _page.Follow();
        _winnerShare = Maths.Lerp(_winnerShare, 1, Maths.Clamp01(ZoomRate * Time.RealDelta));
        var camera = _camera.Transform;
        var shot = _page.Of(Winner, ResultLookHeight, ResultDistance).Turned(_victor.FacingCamera);
        camera.Position = Maths.Lerp(_place, winner.Position + shot.Position, _winnerShare);
        camera.Rotation = Maths.Slerp(_rotation, shot.Rotation, _winnerShare);
    }
}
