namespace GameContent;

/// <summary>
/// Both fighters fill the picture, however far apart they stand, and it draws nearer with each blow that meets. Who has won
/// cheers to the eye once the other one's fall was seen.
/// </summary>
internal sealed class FightEye : Component
{
    /// <summary>Metres from the middle of a fighter to his farthest glove.</summary>
    private const float Reach = 0.98f;

    /// <summary>Buttons and bars are above and below them.</summary>
    private const float Nearest = 1.8f;
    private const float Farthest = 0.8f;

    /// <summary>Of the one who cheers, when all is over: the eye stands before him.</summary>
    private const float AtWinner = 0.76f;

    private static readonly Shot Winner = new(new(0, 0.7f, 3.2f), new(0, 1.15f, 0), 50);

    /// <summary>Metres above his feet that the eye looks at while the result is shown, and how much farther away it is.</summary>
    private const float PageHeight = 0.5f;
    private const float PageReach = 1.35f;

    /// <summary>Seconds from the fall until what is counted comes into the picture.</summary>
    private const float Page = 1.5f;

    // From beside the two, and so low that he is seen to fly; then from above him: all of him lies there, before the feet of the other one.
    private static readonly Vector3 BesideFall = new(4.3f, 0.55f, -0.5f);
    private static readonly Vector3 BesideLying = new(4.2f, 2, 0.3f);

    /// <summary>Metres above the canvas that the eye looks at then.</summary>
    private const float FlyingHeight = 1.35f;
    private const float LyingHeight = 0.95f;

    // Of the way from the winner: the picture is narrow, and the loser flies.
    private const float AtLoser = 0.5f;
    private const float AtLying = 0.62f;

    /// <summary>Of what still parts the eye from its place beside him, in a second.</summary>
    private const float Following = 6;

    /// <summary>Real seconds for which time is held then, and its pace.</summary>
    private const float Held = 0.45f;
    private const float Pace = 0.16f;

    private const float ByBlow = 0.2f;

    /// <summary>Degrees by which the picture leans, and by which it does so more in the moment of a blow.</summary>
    private const float Leaning = 4;
    private const float LeaningByBlow = 5;

    // Shares that go by in a second.
    private const float Rate = 3;
    private const float Calming = 2.4f;

    private Camera _eye = null!;
    private Victor _victor = null!;
    private FighterController[] _fighters = [];
    private float _health;
    private float _blow;
    private float _zoom = 1;

    /// <summary>Where the middle of both is, in metres to the right for each one ahead.</summary>
    private float _aside;
    private readonly PageFraming _page = new();
    private TimeScaleHold _time;
    private float _near;
    private Vector3 _place;
    private Quaternion _view;

    protected override void OnCreated() => (_eye, _victor) = (Get<Camera>()!, Get<Victor>()!);

    protected override void LateStep()
    {
        if (_fighters.Length < 2 || Array.Exists(_fighters, static one => one == null))
            _fighters = [.. Search.All<FighterController>()];
        var wanted = GameManager.win && _victor.SinceFall < 0 ? _time.Since < Held ? _zoom : 1 : AtWinner;
        var aside = 0f;
        var health = 0f;
        if (_fighters.Length >= 2 && !GameManager.win && (GameManager.inGameplay || !GameManager.wasInGameplay))
        {
            var left = float.MaxValue;
            var right = float.MinValue;
            foreach (var fighter in _fighters)
            {
                // Who reels bends far away from where he stands.
                var way = fighter.skinnedMesh!.Bounds.Center - _eye.Transform.Position;
                var across = Vector3.Dot(way, _eye.Transform.Right);
                var ahead = Math.Max(Vector3.Dot(way, _eye.Transform.Forward), 1);
                left = Math.Min(left, (across - Reach) / ahead);
                right = Math.Max(right, (across + Reach) / ahead);
                health += fighter.fighterHealthController.currentHealth;
            }
            aside = (left + right) / 2;
            wanted = Maths.Clamp(2 * MathF.Tan(_eye.FieldOfView / 2 * Maths.ToRadians) * _eye.Aspect / (right - left), Farthest, Nearest);
        }
        _blow = health < _health ? 1 : Math.Max(_blow - Calming * Time.RealDelta, 0);
        _health = health;
        _zoom = Maths.Lerp(_zoom, wanted, Maths.Clamp01(Rate * Time.RealDelta));
        _eye.Zoom = _zoom * (1 + ByBlow * _blow * _blow);
        _aside = Maths.Lerp(_aside, aside, Maths.Clamp01(Rate * Time.RealDelta));
        // The rig may have left it as it leaned before.
        _eye.Transform.Rotation =
            Maths.FromEuler(0, MathF.Atan(_aside) * Maths.ToDegrees, 0)
            * Maths.LookRotation(_eye.Transform.Forward)
            * Maths.FromEuler(0, 0, Leaning + LeaningByBlow * _blow);
        if (!GameManager.win)
        {
            _place = _eye.Transform.Position;
            _view = _eye.Transform.Rotation;
        }
        else if (_victor.Player is { targetOpponent: { } loser } winner)
            Show(winner.Trans, loser.ragdollMainRigid.Transform);
    }

    private void Show(Transform winner, Transform loser)
    {
        // The last blow is seen before the other one flies.
        _time.HoldFor(Held, Pace);
        if (_time.Since < Held)
        {
            _eye.Transform.Position = _place;
            _eye.Transform.Rotation = _view;
            return;
        }
        if (_victor.SinceFall < 0)
        {
            var lies = _victor.Coming;
            var middle = Vector3.Lerp(winner.Position, loser.Position, Maths.Lerp(AtLoser, AtLying, lies)) with { Y = 0 };
            var part = Maths.Clamp01(Following * Time.RealDelta);
            _place = Maths.Lerp(_place, middle + Maths.Lerp(BesideFall, BesideLying, lies), part);
            _view = Maths.Slerp(
                _view,
                Maths.LookRotation(middle + new Vector3(0, Maths.Lerp(FlyingHeight, LyingHeight, lies), 0) - _place),
                part
            );
            _eye.Transform.Position = _place;
            _eye.Transform.Rotation = _view;
            return;
        }
        if (_victor.SinceFall > Page)
            _page.Follow();
        _near = Maths.Lerp(_near, 1, Maths.Clamp01(Rate * Time.RealDelta));
        var eye = _eye.Transform;
        var shot = _page.Of(Winner, PageHeight, PageReach).Turned(_victor.Front);
        eye.Position = Maths.Lerp(_place, winner.Position + shot.Position, _near);
        eye.Rotation = Maths.Slerp(_view, shot.Rotation, _near);
    }
}
