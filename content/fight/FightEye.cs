namespace GameContent;

/// <summary>Both fighters fill the picture, however far apart they stand, and it draws nearer with each blow that meets.</summary>
internal sealed class FightEye : Component
{
    /// <summary>Metres from the middle of a fighter to his farthest glove.</summary>
    private const float Reach = 0.62f;

    /// <summary>Buttons and bars are above and below them.</summary>
    private const float Nearest = 1.24f;

    /// <summary>Of the one who cheers, when all is over.</summary>
    private const float AtWinner = 1.15f;

    private const float ByBlow = 0.16f;

    // Shares that go by in a second.
    private const float Rate = 3;
    private const float Calming = 2.4f;

    private Camera _eye = null!;
    private FighterController[] _fighters = [];
    private float _health;
    private float _blow;
    private float _zoom = 1;

    protected override void OnCreated() => _eye = Get<Camera>()!;

    protected override void LateStep()
    {
        if (_fighters.Length < 2 || Array.Exists(_fighters, static one => one == null))
            _fighters = [.. Search.All<FighterController>()];
        var (wanted, health) = (AtWinner, 0f);
        if (_fighters.Length >= 2 && !GameManager.win && (GameManager.inGameplay || !GameManager.wasInGameplay))
        {
            var widest = 0f;
            foreach (var fighter in _fighters)
            {
                var way = fighter.Trans.Position - _eye.Transform.Position;
                widest = Math.Max(widest, (Math.Abs(Vector3.Dot(way, _eye.Transform.Right)) + Reach) / Math.Max(Vector3.Dot(way, _eye.Transform.Forward), 1));
                health += fighter.fighterHealthController.currentHealth;
            }
            wanted = Maths.Clamp(MathF.Tan(_eye.FieldOfView / 2 * Maths.ToRadians) * _eye.Aspect / widest, 1, Nearest);
        }
        _blow = health < _health ? 1 : Math.Max(_blow - Calming * Time.RealDelta, 0);
        _health = health;
        _zoom = Maths.Lerp(_zoom, wanted, Maths.Clamp01(Rate * Time.RealDelta));
        _eye.Zoom = _zoom * (1 + ByBlow * _blow * _blow);
    }
}
