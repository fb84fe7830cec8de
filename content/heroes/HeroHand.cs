namespace GameContent;

/// <summary>
/// A flying hero goes as far to the side as the finger was moved, wherever it was put down; who beats his wings goes where he
/// taps.
/// </summary>
internal sealed class HeroHand : Component
{
    /// <summary>Metres to the side for a finger's move by a pixel.</summary>
    private const float Scale = 0.04f;

    /// <summary>Metres a second to the side, and how soon he is that fast.</summary>
    private const float Speed = 12, Grip = 3;

    /// <summary>Metres before which things of the tower stand beside him.</summary>
    private const float Clear = 11;

    /// <summary>Seconds before the target.</summary>
    private const float Approach = 2.5f;

    /// <summary>Metres a second downward. Who is so high that he would have to sink faster begins before that.</summary>
    private const float Steep = 12;

    /// <summary>Metres a second, each second.</summary>
    private const float Descent = 30;

    /// <summary>Something else leads him for now, and he stays where it ends.</summary>
    public bool IsLed { get; set; }

    /// <summary>Metres from the middle, where what was tapped lies; not a number: he goes where the finger is.</summary>
    public float Goal { get; set; } = float.NaN;

    /// <summary>Metres a second upward: who rises more, or sinks less, flies over the target.</summary>
    public float MostRise { get; private set; } = float.PositiveInfinity;

    /// <summary>Falls freely beside the bike. <see cref="Ceiling"/> keeps such a rider from flying over the target.</summary>
    public bool Falls { get; private set; }

    private RagdollController _hero = null!;
    private Body _body = null!;
    private float _aim, _finger;
    private bool _isHeld;

    private bool _beatsWings;

    protected override void OnCreated() => (_hero, _body) = (Get<RagdollController>()!, Get<Body>()!);

    protected override void OnFirstFrame()
    {
        _beatsWings = Get<Flap>() != null;
        Falls = Get<BikeBelow>() != null;
    }

    /// <summary>As somebody else was led who has carried him.</summary>
    /// <param name="aim">Metres from the middle.</param>
    public void GoOn(float aim) => _aim = aim;

    /// <summary>Metres from the middle, if the finger stays where it is.</summary>
    public float PassesAt(float z)
    {
        var aim = AirHand.PlaceOf(_aim, z);
        var speed = _body.Velocity;
        return aim - Pursuit.LeftIn(Math.Max(z - _body.Position.Z, 0) / Math.Max(speed.Z, 1), aim - _body.Position.X, speed.X, Grip);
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
        var aim = !_beatsWings ? _aim + moved * Scale : float.IsFinite(Goal) ? Goal : isHeld ? (finger - Screen.Width / 2f) * Scale : _aim;
        _aim = Maths.Clamp(aim, -AirHand.MostAim, AirHand.MostAim);
        if (_body.Position.Z < Clear)
            return;
        if (!Falls)
            ComeDown();
        if (IsLed)
        {
            // Nobody who was led aside shortly before the target is to pass beside it.
            _aim = float.IsFinite(MostRise) ? 0 : _body.Position.X;
            return;
        }
        var left = AirHand.PlaceOf(_aim, _body.Position.Z) - _body.Position.X;
        var drift = Maths.Clamp(left * Grip / 2, -Speed, Speed);
        _body.Velocity = _body.Velocity with { X = Maths.Lerp(_body.Velocity.X, drift, Grip * Time.Delta) };
    }

    /// <summary>To the upper part of a target that he would fly over: who does well must never lose by it.</summary>
    private void ComeDown()
    {
        if (SceneTarget.Ins.OrNone() is not { } target)
            return;
        var way = Bullseye.MiddleOf(target) + new Vector3(0, Bullseye.Size / 4 * target.Transform.LocalScale.Y, 0) - _body.Position;
        var seconds = way.Z / Math.Max(_body.Velocity.Z, 1);
        MostRise = seconds > 0 && (seconds < Approach || way.Y < -Steep * seconds) ? way.Y / seconds : float.PositiveInfinity;
        if (_body.Velocity.Y > MostRise)
            _body.Velocity = _body.Velocity with { Y = Maths.MoveTowards(_body.Velocity.Y, MostRise, Descent * Time.Delta) };
    }
}
