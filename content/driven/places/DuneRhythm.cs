namespace GameContent;

/// <summary>
/// The rhythm of the dunes. While the player holds the screen, the buggy is heavy. This is good on the way down and bad on the way up.
/// Players who hold and let go at the right time gain speed in each valley and at each crest. The gain grows with each dune in a row that
/// they take well.
/// </summary>
internal sealed class DuneRhythm : Component
{
    /// <summary>
    /// A side of a dune is taken well if the player correctly holds or releases the screen for more than this fraction of the time there.
    /// </summary>
    private const float RightShare = 0.4f;

    /// <summary>Speed gained at the first crest that the player takes well, in metres per second.</summary>
    private const float FirstGain = 3;

    /// <summary>Additional speed for each further crest in a row that the player takes well, in metres per second.</summary>
    private const float MoreGain = 0.9f;

    /// <summary>Largest speed gained at a crest, in metres per second.</summary>
    private const float LargestGain = 6;

    /// <summary>
    /// Players get the speed gain for a crest in two parts: this fraction in the valley before the crest, the rest at the crest. The first
    /// part shows them at once what holding the screen does.
    /// </summary>
    private const float ValleyShare = 0.45f;

    /// <summary>Upward speed that a vehicle gets at a crest, as a fraction of the forward speed that it gains there.</summary>
    private const float LiftShare = 0.6f;

    /// <summary>Extra upward speed from the last crest, in metres per second. It lifts players over the heap before the target.</summary>
    private const float LastLift = 10;

    /// <summary>The fraction of their speed that players lose at a crest if they held or let go at the wrong time.</summary>
    private const float Loss = 0.025f;

    /// <summary>Time between two clouds of sand while the wheels dig in on the way up, in seconds.</summary>
    private const float SandInterval = 0.16f;

    /// <summary>Number of speed lines per second while the player holds and lets go at the right time.</summary>
    private const float SpeedLines = 75;

    /// <summary>Place where the speed lines start, relative to the buggy.</summary>
    private static readonly Vector3 LinesFrom = new(0, 2, 26);

    private const int Coins = 20;

    /// <summary>
    /// How much less gravity pulls the buggy down while the player doesn't hold the screen, in metres per second squared.
    /// </summary>
    private const float LiftWhenReleased = 7;

    /// <summary>Pitch of the sound that plays when the buggy gains speed, before the player has taken any crest well.</summary>
    private const float FirstPitch = 0.9f;

    /// <summary>Each crest in a row that the player takes well raises the pitch of this sound by this amount.</summary>
    private const float PitchStep = 0.12f;

    /// <summary>Pitch of the sound after a mistake.</summary>
    private const float MistakePitch = 0.6f;

    /// <summary>Volume of the engine sound when the buggy gains speed at a crest.</summary>
    private const float EngineVolume = 0.7f;

    /// <summary>How long before a crest or valley the player is told what to do, in seconds: it takes time to react.</summary>
    private const float NoticeTime = 0.45f;

    /// <summary>
    /// The instructions disappear after this many runs in which the player mastered the dunes: he held and let go at the right time at
    /// several crests in a row.
    /// </summary>
    private const int LessonsNeeded = 3;

    /// <summary>
    /// A run counts toward <see cref="LessonsNeeded"/> if the player takes at least this many crests well at the end of the run.
    /// </summary>
    private const int StreakToLearn = 2;

    private readonly PrefsValue _lessons = new("duneLessons", 0);

    public DuneSea sea = null!;
    public FingerPrompt order = null!;

    private SceneObject[] _slides = [];
    private ParticleSystem _sand = null!;
    private ParticleSystem _burst = null!;
    private ParticleSystem _air = null!;

    /// <summary>Time until the next cloud of sand, in seconds.</summary>
    private float _untilSand;
    private bool _isDown;
    private bool _wasRight = true;

    /// <summary>How long the player has correctly held or released the screen on this side of the dune, in seconds.</summary>
    private float _rightTime;
    private float _sideTime;
    private int _dune;
    private int _streak;

    /// <summary>
    /// A player who does well gains speed at each crest. He gets part of this gain early, in the valley before the crest. This is the part
    /// that he already got, in metres per second.
    /// </summary>
    private float _paidAhead;
    private bool _isOn;
    private bool _isToLearn;

    /// <param name="slides">
    /// The marks on the downward side of each dune. Each mark has two looks: one while the player doesn't hold the screen, and one while he
    /// does.
    /// </param>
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
        _isToLearn = _lessons.ValueInt < LessonsNeeded;
        // Hide the steering hint, because players don't steer here. They only hold the screen and let go.
        Search.First<SteeringHint>().OrNone()?.Enabled = false;
    }

    protected override void PhysicsStep()
    {
        if (
            NewCarCounterManager.Instance?.CarScript is not { afterJump: true, Rigid: { Kinematic: false } body } vehicle
            || body.Position.Z < sea.From
        )
            return;
        // Keep a buggy that is too slow for a dune from rolling back. Otherwise, it would roll to and fro in the valley for up to a minute.
        if (body.Velocity.Z < 0 && vehicle.IsGrounded())
            body.Velocity = body.Velocity with { Z = 0 };
        if (vehicle.braking)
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
            body.Velocity += new Vector3(0, LiftWhenReleased * Time.Delta, 0);
        if (body.Position.Z > sea.CrestOf(_dune))
            PassCrest(vehicle);
        var isDown = sea.FallsAt(body.Position.Z);
        if (isDown != _isDown)
            BeginSide(vehicle, isDown);
        _sideTime += Time.Delta;
        if (isHeld == isDown)
            _rightTime += Time.Delta;
    }

    /// <summary>Whether the player should hold the screen now.</summary>
    public bool IsToHold => _isDown || !_isOn;

    private bool IsRight => _rightTime > RightShare * _sideTime;

    /// <summary>Called when the buggy begins to drive up or down a dune.</summary>
    private void BeginSide(RearWheelDrive vehicle, bool isDown)
    {
        _wasRight = IsRight;
        _isDown = isDown;
        _rightTime = 0;
        _sideTime = 0;
        if (isDown || !_wasRight)
            return;
        _paidAhead = ValleyShare * GainOf(_streak + 1);
        ThrowOn(vehicle, _paidAhead, 0);
    }

    private static float GainOf(int streak) => Math.Min(FirstGain + MoreGain * (streak - 1), LargestGain);

    private void ThrowOn(RearWheelDrive vehicle, float gain, float lift)
    {
        vehicle.Rigid.Velocity += new Vector3(0, lift, gain);
        PipeFire.Feed(vehicle);
        // Show the gain in speed by particles, vibration and a sound, too, not only as a number.
        _burst.Transform.Position = vehicle.Rigid.Position;
        _burst.Play();
        Vibration.PlayMediumVibe(false);
        SfxManager.Instance?.PlaySound(ClipType.boostStart, EngineVolume, FirstPitch + PitchStep * _streak, 0, false);
        SfxManager.Instance?.PlaySound(ClipType.upgrade, 1, FirstPitch + PitchStep * _streak, 0, false);
        Search.First<SpeedGain>()?.Show(gain);
    }

    /// <summary>Called when the buggy has reached the next crest.</summary>
    private void PassCrest(RearWheelDrive vehicle)
    {
        _dune++;
        _streak = IsRight && _wasRight ? _streak + 1 : 0;
        var ahead = _paidAhead;
        _paidAhead = 0;
        if (_dune == sea.Count && _streak >= StreakToLearn)
            _lessons.ValueInt++;
        if (_streak == 0)
        {
            var loss = Loss * vehicle.Rigid.Velocity.Z;
            vehicle.Rigid.Velocity -= new Vector3(0, 0, loss);
            Search.First<SpeedGain>()?.Show(-loss);
            SfxManager.Instance?.PlaySound(ClipType.bush1, 1, MistakePitch, 0, false);
            return;
        }
        var gain = GainOf(_streak);
        ThrowOn(vehicle, gain - ahead, gain * LiftShare + (_dune == sea.Count ? LastLift : 0));
        PointsManager.Instance?.ShowHitNotification(vehicle.Rigid.Position + Vector3.UnitY, Coins * _streak, true, Object);
    }

    /// <summary>
    /// Lights up the marks on the slope while the player holds the screen. If the player also holds it on the way up, the wheels dig into
    /// the sand.
    /// </summary>
    private void ShowFinger(RearWheelDrive vehicle)
    {
        var isHeld = PlayerInput.AnyHeld;
        var at = vehicle.Rigid.Position;
        for (var i = 0; i < _slides.Length; i++)
        {
            var isBright = isHeld && sea.SlideAt(at.Z) == i;
            _slides[i].Transform.Child(0).Object.SetActive(!isBright);
            _slides[i].Transform.Child(1).Object.SetActive(isBright);
        }
        _air.Rate = isHeld == _isDown ? SpeedLines : 0;
        _air.Transform.Position = at + LinesFrom;
        _untilSand -= Time.Delta;
        if (!isHeld || _isDown || _untilSand > 0 || !vehicle.IsGrounded())
            return;
        _untilSand = SandInterval;
        _sand.Transform.Position = at;
        _sand.Play();
    }

    protected override void FrameStep()
    {
        var vehicle = NewCarCounterManager.Instance?.CarScript;
        var isAhead = GameManager.inGameplay && _dune < sea.Count && vehicle is { afterJump: true, braking: false };
        _isOn = isAhead && vehicle!.Rigid.Position.Z > sea.From;
        if (_isOn)
            ShowFinger(vehicle!);
        else
            _air.Rate = 0;
        var soon = isAhead ? vehicle!.Rigid.Position.Z + vehicle.Rigid.Velocity.Z * NoticeTime : 0;
        // End the usual hint to hold the screen. Otherwise it would appear in the air whenever players let go.
        if (isAhead)
            TutorialScreen.EndHand();
        // Show no instructions before the first dune, after the last crest, or to players who have learned the rhythm.
        if (!isAhead || !_isToLearn || soon <= sea.From)
            return;
        var toHold = soon < sea.CrestOf(sea.Count - 1) && sea.FallsAt(soon);
        order.Tell(toHold, isNow: _isOn && toHold == _isDown);
    }
}
