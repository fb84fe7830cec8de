using Palvane.Localization;
using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// The coal button: the longer it is held, the faster the train. If it is held too long, steam escapes and the button does
/// nothing until the boiler has cooled down.
/// </summary>
internal sealed class CoalButton : Component
{
    /// <summary>Each press of the coal button adds this much to the train's speed. 1 would double the train's usual speed.</summary>
    private const float SpeedPerPress = 0.25f;

    /// <summary>
    /// Extra speed from the coal button at which steam escapes from the boiler. At 1, the train is twice as fast as usual.
    /// </summary>
    private const float MaxExtraSpeed = 1.5f;

    /// <summary>
    /// Extra speed from the coal button at which the player is told to let go. At 1, the train is twice as fast as usual.
    /// </summary>
    private const float LetGoSpeed = 1.1f;

    /// <summary>While the button is held, the train gets faster by this much each second. 1 is the train's usual speed.</summary>
    private const float HeatingRate = 0.45f;

    /// <summary>
    /// While the button is up, the train gets slower by this much each second, down to its usual speed. 1 is the train's usual speed.
    /// </summary>
    private const float CoolingRate = 0.3f;

    /// <summary>
    /// The added speed also stands for the heat of the boiler. While steam escapes, the heat falls by this much each second. The button
    /// does nothing until the heat is 0.
    /// </summary>
    private const float VentingRate = 0.6f;

    /// <summary>
    /// Largest change of the train's speed per second, relative to the usual speed. It lets the train slow down in time for a station.
    /// </summary>
    private const float Response = 2.5f;

    /// <summary>Number of presses after which the pointing hand of the first level no longer appears.</summary>
    private const int PressesToLearn = 4;

    /// <summary>
    /// How long the hand that points at the button is shown at a time, in seconds. The hand disappears in between, so that it doesn't cover
    /// the view all the time.
    /// </summary>
    private const float HandTime = 3;

    /// <summary>Time from one appearance of the hand that points at the button to the next, in seconds.</summary>
    private const float HandInterval = 9;

    private float _extraSpeed, _driveTime;
    private int _presses;
    private bool _isHeld;
    private bool _isVenting;

    public Button button = null!;
    public Label text = null!;
    public Image fire = null!;
    public SceneObject hand = null!;
    public AudioSource whistle = null!;
    public ParticlesEnabler steam = null!;

    private string Advice =>
        _isVenting ? "too_hot"
        : _extraSpeed >= LetGoSpeed ? "let_go"
        : IsNew ? "hold"
        : "faster";

    private bool IsNew => Instance is { currentLevelIndex: 0 } && _presses < PressesToLearn;

    /// <summary>
    /// True while a window of the tutorial is open. Time is stopped then, and only the window's own button may be pressed.
    /// </summary>
    private static bool HasBoard => TrainGameTutorial.Instance is { tutorialBoard.Active: true };

    public void Press()
    {
        if (HasBoard)
            return;
        _isHeld = true;
        if (_isVenting)
            return;
        Heat(SpeedPerPress);
        _presses++;
    }

    public void Release() => _isHeld = false;

    protected override void FrameStep()
    {
        if (_isHeld && !_isVenting)
            Heat(HeatingRate * Time.Delta);
        else
            _extraSpeed = Maths.MoveTowards(_extraSpeed, 0, (_isVenting ? VentingRate : CoolingRate) * Time.Delta);
        _isVenting &= _extraSpeed > 0;
        fire.FillAmount = _extraSpeed / MaxExtraSpeed;
        text.LocalizedStringKey = Advice;
        button.Interactable = !HasBoard;
        if (Instance?.mainTrain.OrNone() is not { } train)
            return;
        var isFree = train.trainLoadState == TrainLoadState.driving;
        // Show the hand only after the train has got a railcar. Without a railcar, speed is of no use.
        _driveTime = isFree ? _driveTime + Time.Delta : 0;
        hand.SetActive(
            isFree
                && _driveTime % HandInterval < HandTime
                && !_isHeld
                && train.railcars.Count > 1
                && IsNew
                && !HasBoard
        );
        train.speedFactorGlobalMultiplier = Maths.MoveTowards(
            train.speedFactorGlobalMultiplier,
            isFree && !_isVenting ? 1 + _extraSpeed : 1,
            Response * Time.Delta
        );
    }

    private void Heat(float more)
    {
        if (_extraSpeed < LetGoSpeed && _extraSpeed + more >= LetGoSpeed)
            whistle.Play();
        _extraSpeed = Math.Min(_extraSpeed + more, MaxExtraSpeed);
        if (_extraSpeed < MaxExtraSpeed)
            return;
        _isVenting = true;
        if (Instance?.mainTrain.OrNone() is not { railcars: [var engine, ..] })
            return;
        steam.Transform.Position = engine.trans.Position + 2 * Vector3.UnitY;
        steam.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }
}
