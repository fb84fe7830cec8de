namespace GameContent;

/// <summary>
/// Held, the finger makes the buggy heavy: good on the way down a dune, bad on the way up. Each valley and each crest throws on
/// who has just kept to that, the more the longer he does.
/// </summary>
internal sealed class DuneRhythm : Component
{
    /// <summary>The share of each side of a dune that the finger has to be right.</summary>
    private const float Right = 0.4f;

    // Metres a second, for the first crest that is taken so and for each one after it.
    private const float FirstGain = 3;
    private const float MoreGain = 0.9f;
    private const float MostGain = 6;

    /// <summary>
    /// The share of that which the way down to the valley before it has brought already: one sees at once what holding does.
    /// </summary>
    private const float InValley = 0.45f;

    /// <summary>Upward, as a share of that.</summary>
    private const float Lift = 0.6f;

    /// <summary>Metres a second upward from the last crest: over what stops all others before the target.</summary>
    private const float LastLift = 10;

    /// <summary>The share of his speed that a crest takes from who has not.</summary>
    private const float Loss = 0.025f;

    /// <summary>Seconds from one cloud of sand to the next, while the wheels dig in on the way up.</summary>
    private const float Digging = 0.16f;

    /// <summary>Streaks of air a second past who does it right, and from where they come, seen from him.</summary>
    private const float Lines = 75;
    private static readonly Vector3 Before = new(0, 2, 26);

    private const int Worth = 20;

    /// <summary>Metres a second squared by which whoever has let go falls less.</summary>
    private const float Lightness = 7;

    // Of the sound, from crest to crest.
    private const float Pitch = 0.9f;
    private const float PitchStep = 0.12f;
    private const float Dull = 0.6f;

    /// <summary>Volume of the engine that leaps ahead.</summary>
    private const float Kick = 0.7f;

    /// <summary>Seconds before the ground turns in which it is told what comes: a finger needs them.</summary>
    private const float Notice = 0.45f;

    /// <summary>Runs in which it is told and the last crests are taken right.</summary>
    private const int Lessons = 3;

    /// <summary>In a row, to have learned it.</summary>
    private const int Learned = 2;

    private readonly PrefsValue _lessons = new("duneLessons", 0);

    public DuneSea sea = null!;
    public FingerPrompt order = null!;

    private SceneObject[] _slides = [];
    private ParticleSystem _sand = null!, _burst = null!, _air = null!;
    private float _digs;
    private bool _isDown;
    private bool _wasRight = true;
    private float _right;
    private float _time;
    private int _dune;
    private int _streak;

    /// <summary>Metres a second that the last valley has brought.</summary>
    private float _ahead;
    private bool _isOn;
    private bool _isToLearn;

    /// <param name="slides">One for each dune: how it looks while it waits, and while the finger is held there.</param>
    public static void Put(SceneBuilder s, SceneObject parent, DuneSea sea, SceneObject[] slides)
    {
        var rhythm = s.Object("Rhythm", parent).Add<DuneRhythm>();
        rhythm.sea = sea;
        rhythm._slides = slides;
        rhythm._sand = EffectLooks.Dust(s.Object("Sand", rhythm.Object, default, default, new Vector3(2.4f)), 14);
        rhythm._burst = EffectLooks.Dust(s.Object("Burst", rhythm.Object, default, default, new Vector3(3)), 26);
        rhythm._air = EffectLooks.SpeedLines(s.Object("Air", rhythm.Object));
        rhythm._air.Rate = 0;
        rhythm.order = FingerPrompt.Put();
    }

    protected override void OnFirstFrame()
    {
        _isToLearn = _lessons.ValueInt < Lessons;
        // One thing at a time: it is the rhythm that counts here.
        Search.First<SteeringHint>().OrNone()?.Enabled = false;
    }

    protected override void PhysicsStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { afterJump: true, braking: false, Rigid: { Kinematic: false } body } vehicle
            || body.Position.Z < sea.From
        )
            return;
        if (_dune == sea.Count)
        {
            if (body.Position.Z < sea.End)
                return;
            Enabled = false;
            return;
        }
        var isHeld = PlayerInput.AnyHeld;
        if (!isHeld && !vehicle.IsGrounded())
            body.Velocity += new Vector3(0, Lightness * Time.Delta, 0);
        if (body.Position.Z > sea.CrestOf(_dune))
            Reach(vehicle);
        var isDown = sea.FallsAt(body.Position.Z);
        if (isDown != _isDown)
            Turn(vehicle, isDown);
        _time += Time.Delta;
        if (isHeld == isDown)
            _right += Time.Delta;
    }

    /// <summary>What is right now.</summary>
    public bool IsToHold => _isDown || !_isOn;

    private bool IsRight => _right > Right * _time;

    /// <summary>To the other side of a dune.</summary>
    private void Turn(RearWheelDrive vehicle, bool isDown)
    {
        _wasRight = IsRight;
        _isDown = isDown;
        _right = 0;
        _time = 0;
        if (isDown || !_wasRight)
            return;
        _ahead = InValley * GainOf(_streak + 1);
        ThrowOn(vehicle, _ahead, 0);
    }

    private static float GainOf(int streak) => Math.Min(FirstGain + MoreGain * (streak - 1), MostGain);

    private void ThrowOn(RearWheelDrive vehicle, float gain, float lift)
    {
        vehicle.Rigid.Velocity += new Vector3(0, lift, gain);
        PipeFire.Feed(vehicle);
        // Felt, not only read.
        _burst.Transform.Position = vehicle.Rigid.Position;
        _burst.Play();
        Vibration.PlayMediumVibe(false);
        SfxManager.Instance?.PlaySound(ClipType.boostStart, Kick, Pitch + PitchStep * _streak, 0, false);
        SfxManager.Instance?.PlaySound(ClipType.upgrade, 1, Pitch + PitchStep * _streak, 0, false);
        Search.First<SpeedGain>()?.Show(gain);
    }

    private void Reach(RearWheelDrive vehicle)
    {
        _dune++;
        _streak = IsRight && _wasRight ? _streak + 1 : 0;
        var ahead = _ahead;
        _ahead = 0;
        if (_dune == sea.Count && _streak >= Learned)
            _lessons.ValueInt++;
        if (_streak == 0)
        {
            // The pace of the dunes is what counts there, not that of the wheels.
            Search.First<LandingGround>()?.Slow(Loss);
            Search.First<SpeedGain>()?.Show(-Loss * vehicle.Rigid.Velocity.Z);
            SfxManager.Instance?.PlaySound(ClipType.bush1, 1, Dull, 0, false);
            return;
        }
        var gain = GainOf(_streak);
        ThrowOn(vehicle, gain - ahead, gain * Lift + (_dune == sea.Count ? LastLift : 0));
        PointsManager.Instance?.ShowHitNotification(vehicle.Rigid.Position + Vector3.UnitY, Worth * _streak, true, Object);
    }

    /// <summary>The slope shines while it is held, and on the way up a finger that is held digs the wheels into the sand.</summary>
    private void Show(RearWheelDrive vehicle)
    {
        var isHeld = PlayerInput.AnyHeld;
        var at = vehicle.Rigid.Position;
        for (var i = 0; i < _slides.Length; i++)
        {
            var isBright = isHeld && sea.SlideAt(at.Z) == i;
            _slides[i].Transform.Child(0).Object.SetActive(!isBright);
            _slides[i].Transform.Child(1).Object.SetActive(isBright);
        }
        _air.Rate = isHeld == _isDown ? Lines : 0;
        _air.Transform.Position = at + Before;
        _digs -= Time.Delta;
        if (!isHeld || _isDown || _digs > 0 || !vehicle.IsGrounded())
            return;
        _digs = Digging;
        _sand.Transform.Position = at;
        _sand.Play();
    }

    protected override void FrameStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var isAhead = GameManager.inGameplay && _dune < sea.Count && vehicle is { afterJump: true, braking: false };
        _isOn = isAhead && vehicle!.Rigid.Position.Z > sea.From;
        if (_isOn)
            Show(vehicle!);
        else
            _air.Rate = 0;
        var soon = isAhead ? vehicle!.Rigid.Position.Z + vehicle.Rigid.Velocity.Z * Notice : 0;
        // Who lets go early is not held up in the air: he is told in time.
        if (isAhead)
            TutorialScreen.EndHand();
        // After the last crest nothing is left to be told.
        if (!isAhead || !_isToLearn || soon <= sea.From)
            return;
        var toHold = soon < sea.CrestOf(sea.Count - 1) && sea.FallsAt(soon);
        order.Tell(toHold, isNow: _isOn && toHold == _isDown);
    }
}
