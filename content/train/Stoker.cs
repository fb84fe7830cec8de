using Palvane.Localization;
using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// Coal for the fire: the longer the button is held, the faster the train. Who holds it for too long has to wait until the
/// steam is out again.
/// </summary>
internal sealed class Stoker : Component
{
    /// <summary>Of the usual speed: what a touch adds, at most, and where it is time to let go.</summary>
    private const float Shovel = 0.25f;
    private const float Most = 1.5f;
    private const float Hot = 1.1f;

    /// <summary>Each second: while the button is held, while it is not, and when the steam escapes.</summary>
    private const float Draught = 0.45f;
    private const float Cooling = 0.3f;
    private const float Venting = 0.6f;

    /// <summary>How soon the train follows; before a station it has to be slow again.</summary>
    private const float Response = 2.5f;

    /// <summary>Touches until the hand is gone.</summary>
    private const int Lesson = 4;

    /// <summary>
    /// Seconds for which the hand is there, and from one time to the next: it is not to lie over the picture all the time.
    /// </summary>
    private const float Pointing = 3;
    private const float Again = 9;

    private readonly PrefsValue _touches = new("stokerTaps", 0);
    private float _heat, _drives;
    private bool _isHeld;
    private bool _vents;

    public Button button = null!;
    public Label text = null!;
    public Image fire = null!;
    public SceneObject hand = null!;
    public AudioSource whistle = null!;
    public ParticlesEnabler steam = null!;

    private string Advice => _vents ? "too_hot" : _heat >= Hot ? "let_go" : _touches.ValueInt < Lesson ? "hold" : "faster";

    /// <summary>Time stands still, and the board's own button is what comes next.</summary>
    private static bool HasBoard => TrainGameTutorial.Instance is { tutorialBoard.Active: true };

    public void Press()
    {
        if (HasBoard)
            return;
        _isHeld = true;
        if (_vents)
            return;
        Heat(Shovel);
        if (_touches.ValueInt < Lesson)
            _touches.ValueInt++;
    }

    public void Release() => _isHeld = false;

    protected override void FrameStep()
    {
        if (_isHeld && !_vents)
            Heat(Draught * Time.Delta);
        else
            _heat = Maths.MoveTowards(_heat, 0, (_vents ? Venting : Cooling) * Time.Delta);
        _vents &= _heat > 0;
        fire.FillAmount = _heat / Most;
        text.LocalizedStringKey = Advice;
        button.Interactable = !HasBoard;
        if (Instance?.mainTrain.OrNone() is not { } train)
            return;
        var isFree = train.trainLoadState == TrainLoadState.driving;
        // An engine alone has nothing to carry.
        _drives = isFree ? _drives + Time.Delta : 0;
        hand.SetActive(
            isFree && _drives % Again < Pointing && !_isHeld && train.railcars.Count > 1 && _touches.ValueInt < Lesson && !HasBoard
        );
        train.speedFactorGlobalMultiplier = Maths.MoveTowards(
            train.speedFactorGlobalMultiplier,
            isFree && !_vents ? 1 + _heat : 1,
            Response * Time.Delta
        );
    }

    private void Heat(float more)
    {
        if (_heat < Hot && _heat + more >= Hot)
            whistle.Play();
        _heat = Math.Min(_heat + more, Most);
        if (_heat < Most)
            return;
        _vents = true;
        if (Instance?.mainTrain.OrNone() is not { railcars: [var engine, ..] })
            return;
        steam.Transform.Position = engine.trans.Position + 2 * Vector3.UnitY;
        steam.EnableParticles();
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
    }
}
