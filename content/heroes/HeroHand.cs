namespace GameContent;

/// <summary>A flying hero goes as far to the side as the finger was moved, wherever it was put down.</summary>
internal sealed class HeroHand : Component
{
    /// <summary>Metres to the side for a finger's move by a pixel.</summary>
    private const float Scale = 0.04f;

    /// <summary>Metres a second to the side, and how soon he is that fast.</summary>
    private const float Speed = 12, Grip = 3;

    /// <summary>Metres before which things of the tower stand beside him.</summary>
    private const float Clear = 11;

    private RagdollController _hero = null!;
    private Body _body = null!;
    private float _aim, _finger;
    private bool _isHeld;

    protected override void OnCreated() => (_hero, _body) = (Get<RagdollController>()!, Get<Body>()!);

    protected override void LateStep()
    {
        var finger = CameraMirrorController.ScenePointer.X;
        var moved = _isHeld && PlayerInput.PointerHeld ? finger - _finger : 0;
        (_finger, _isHeld) = (finger, PlayerInput.PointerHeld);
        if (!_hero.IsSteered)
        {
            _aim = _body.Position.X;
            return;
        }
        _aim = Maths.Clamp(_aim + moved * Scale, -AirHand.MostAim, AirHand.MostAim);
        if (_body.Position.Z < Clear)
            return;
        var left = _aim * AirHand.ReachAt(_body.Position.Z) / AirHand.Reach - _body.Position.X;
        var drift = Maths.Clamp(left * Grip / 2, -Speed, Speed);
        _body.Velocity = _body.Velocity with { X = Maths.Lerp(_body.Velocity.X, drift, Grip * Time.Delta) };
    }
}
