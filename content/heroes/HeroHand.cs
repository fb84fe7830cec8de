namespace GameContent;

/// <summary>Moves a flying hero as far to the side as the finger was moved, wherever it was put down.</summary>
internal sealed class HeroHand : Component
{
    /// <summary>Metres to the side for a finger's move by a pixel.</summary>
    private const float Scale = 0.04f;

    /// <summary>Metres from the middle to each side that the finger can ask for.</summary>
    private const float Reach = 10;

    /// <summary>Metres a second to the side, and how soon he is that fast.</summary>
    private const float Speed = 12, Grip = 3;

    /// <summary>Distance behind the edge, in metres, up to which parts of the tower stand beside the hero.</summary>
    private const float Clear = 11;

    private RagdollController _hero = null!;
    private Body _body = null!;
    private float _aim, _finger;
    private bool _isHeld;

    protected override void OnCreated() => (_hero, _body) = (Get<RagdollController>()!, Get<Body>()!);

    /// <summary>Takes over where the finger has led the vehicle that carried the hero.</summary>
    /// <param name="aim">Metres from the middle.</param>
    public void GoOn(float aim) => _aim = aim;

    /// <summary>Metres from the middle at which the hero passes there, if the finger stays where it is.</summary>
    public float PassesAt(float z)
    {
        var speed = _body.Velocity;
        return _aim - Pursuit.LeftIn(Math.Max(z - _body.Position.Z, 0) / Math.Max(speed.Z, 1), _aim - _body.Position.X, speed.X, Grip);
    }

    protected override void LateStep()
    {
        var finger = CameraMirrorController.ScenePointer.X;
        var isHeld = PlayerInput.PointerHeld;
        var moved = isHeld && _isHeld ? finger - _finger : 0;
        _finger = isHeld ? finger : _finger;
        _isHeld = isHeld;
        if (!_hero.IsSteered)
        {
            _aim = _body.Position.X;
            return;
        }
        _aim = Maths.Clamp(_aim + moved * Scale, -Reach, Reach);
        if (_body.Position.Z < Clear)
            return;
        var drift = Maths.Clamp((_aim - _body.Position.X) * Grip / 2, -Speed, Speed);
        _body.Velocity = _body.Velocity with { X = Maths.Lerp(_body.Velocity.X, drift, Grip * Time.Delta) };
    }
}
