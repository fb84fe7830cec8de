namespace GameContent;

/// <summary>
/// Steers a flying hero sideways. What counts is how far the finger moves, not where it touches the screen. In hard mode, the hero is
/// pulled to the side to which he leans instead.
/// </summary>
internal sealed class HeroSteering : Component
{
    /// <summary>Sideways movement for each pixel that the finger moves, in metres.</summary>
    private const float MetresPerPixel = 0.04f;

    /// <summary>Largest distance from the middle of the course to which players can steer the hero, in metres.</summary>
    private const float MaxDistance = 10;

    /// <summary>Largest sideways speed, in metres per second.</summary>
    private const float MaxSpeed = 12;

    /// <summary>How fast the hero reaches the wanted sideways speed: the change per second, relative to the remaining difference.</summary>
    private const float SteeringRate = 3;

    /// <summary>
    /// The hero can't be steered until he is this far from the edge of the tower that he jumped off, in metres. Until then, parts of the
    /// tower are beside him.
    /// </summary>
    private const float TowerEnd = 11;

    /// <summary>Editions in which houses stand close to the course.</summary>
    private static readonly EditionSet HasStreet = MultiProjectTypeEnum.Lussomar;

    private RagdollController _hero = null!;
    private Body _body = null!;
    private float _aim, _finger;
    private bool _isHeld;

    protected override void OnCreated()
    {
        _hero = Get<RagdollController>()!;
        _body = Get<Body>()!;
    }

    /// <summary>Lets a hero who was thrown off a vehicle keep the sideways position to which the finger had steered the vehicle.</summary>
    /// <param name="aim">Sideways position in metres from the middle.</param>
    public void GoOn(float aim) => _aim = aim;

    /// <summary>
    /// Sideways position, in metres from the middle, that the hero will have when he reaches the given Z, if the finger stays where it is.
    /// </summary>
    public float PassesAt(float z)
    {
        var speed = _body.Velocity;
        return _aim
            - FollowMotion.LeftIn(Math.Max(z - _body.Position.Z, 0) / Math.Max(speed.Z, 1), _aim - _body.Position.X, speed.X, SteeringRate);
    }

    protected override void LateStep()
    {
        var finger = CameraMirrorController.ScenePointer.X;
        var isHeld = PlayerInput.PointerHeld;
        var moved = isHeld && _isHeld ? finger - _finger : 0;
        _finger = isHeld ? finger : _finger;
        _isHeld = isHeld;
        if (!_hero.IsSteered || _hero.hardMode)
        {
            _aim = _body.Position.X;
            if (_hero.IsSteered && HasStreet.HasCurrent)
                StayInStreet();
            return;
        }
        _aim = Maths.Clamp(_aim + moved * MetresPerPixel, -MaxDistance, MaxDistance);
        if (_body.Position.Z < TowerEnd)
            return;
        var drift = Maths.Clamp((_aim - _body.Position.X) * SteeringRate / 2, -MaxSpeed, MaxSpeed);
        _body.Velocity = _body.Velocity with { X = Maths.Lerp(_body.Velocity.X, drift, SteeringRate * Time.Delta) };
    }

    /// <summary>Keeps a hero away from the houses. In hard mode, nothing else limits how far he is pulled to the side.</summary>
    private void StayInStreet()
    {
        var left = (-MaxDistance - _body.Position.X) * SteeringRate;
        var right = (MaxDistance - _body.Position.X) * SteeringRate;
        _body.Velocity = _body.Velocity with { X = Maths.Clamp(_body.Velocity.X, left, right) };
    }
}
