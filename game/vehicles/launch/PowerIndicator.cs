using System.Globalization;
using Palvane.Localization;

namespace Game;

/// <summary>
/// The power meter before a run: a swinging needle. The needle's position when the run starts sets the power of the launch.
/// </summary>
public sealed class PowerIndicator : Component
{
    private const float MinPower = 0.1f;

    /// <summary>The power of the last launch, from 0.1 to 1.</summary>
    public static float power = 1;

    /// <summary>Power of the launch at the needle's worst position. 1 is full power.</summary>
    public float minPower = 0.5f;

    /// <summary>Power of the launch at the needle's best position. Slightly above 1, so that full power is easier to hit.</summary>
    public float maxPower = 1.02f;

    // Settings for the swinging of the needle:
    public float speed = 1;
    public bool useSpeedPerLevelCurve;

    /// <summary>Speed of the needle, by the number of the level.</summary>
    public Curve speedPerLevelCurve = new();

    /// <summary>Angle of the needle while it swings from one end to the other. The curve's time goes from 0 to 1.</summary>
    public Curve angleCurve = new();
    public bool powerFromCurve;

    /// <summary>Power of the launch while the needle swings from one end to the other. The curve's time goes from 0 to 1.</summary>
    public Curve powerCurve = new();

    // The needle and its movement:
    public Transform? indicator;
    public Transform? indicatorXOnly;

    /// <summary>Whether the needle moves instead of rotating.</summary>
    public bool changePosition;

    /// <summary>
    /// Movement of the needle. A curve value of 0 puts the needle at <see cref="minPos"/>, a value of 1 at <see cref="maxPos"/>. The
    /// curve's time goes from 0 to 1 in each swing.
    /// </summary>
    public Curve positionNormalizeCurve = new();

    public Vector3 minPos;
    public Vector3 maxPos;

    /// <summary>Whether an offset is added to the needle's position, so that the needle can also move along a curve.</summary>
    public bool addChangePosition2;

    /// <summary>
    /// The offset that <see cref="addChangePosition2"/> adds to the needle's position. A curve value of 0 means <see cref="minPos2"/>, a
    /// value of 1 <see cref="maxPos2"/>. The curve's time goes from 0 to 1 in each swing.
    /// </summary>
    public Curve positionNormalizeCurve2 = new();

    public Vector3 minPos2;
    public Vector3 maxPos2;

    public bool changeImageColor;
    public Image? imageToColorChange;
    public ColorGradient colorCurve = new();

    public Label? powetTxt;
    public int perfectHitCoins = 100;
    public GuiRectAnim? perfectHitRewardAnim;
    public UiText? perfectHitRewardAnimTxt;
    public SceneObject[] disableImmediatelyOnGameplayStart = [];

    private GuiRectAnim? _rectAnim;
    private float _t;
    private bool _gameplayStarted;
    private int _shownPercent = -1;

    public float currentAngle { get; private set; }

    protected override void OnFirstFrame()
    {
        perfectHitCoins = Math.Max(100, (CarParameterManager.Instance?.GetCurrentMaxUpgradePrice() ?? 0) / 40 * 10);
        _rectAnim = Get<GuiRectAnim>();
        perfectHitRewardAnimTxt.OrNone()?.Text = string.Create(CultureInfo.InvariantCulture, $"+{perfectHitCoins}");
        perfectHitRewardAnim.OrNone()?.HideImmediately();
        if (useSpeedPerLevelCurve)
            speed = speedPerLevelCurve.At(LevelSelectController.CurrentLevelIndex);
        if (!DebugController.GetDebugValue(DebugValueType.HUD_ENABLED))
        {
            _rectAnim.OrNone()?.HideImmediately();
            Enabled = false;
            return;
        }
        if (GameManager.Instance is { } game)
            game.OnGameplayStart += HandleOnGameplayStart;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow += HandleBoardShow;
        _rectAnim.OrNone()?.Show();
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= HandleOnGameplayStart;
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
    }

    protected override void FrameStep()
    {
        if (_gameplayStarted)
            return;
        _t += Time.Delta * speed;
        currentAngle = angleCurve.At(_t);
        if (changePosition)
            MoveNeedle();
        else if (indicator != null)
            indicator.Rotation = Maths.FromEuler(0, 0, currentAngle);
        if (powetTxt != null)
        {
            CalculatePower();
            ShowPercent(Maths.Round(power * 10) * 10);
        }
        if (changeImageColor && imageToColorChange != null)
            imageToColorChange.Color = colorCurve.At(_t % 1);
    }

    private void MoveNeedle()
    {
        var at = Maths.Lerp(minPos, maxPos, positionNormalizeCurve.At(_t));
        indicatorXOnly.OrNone()?.LocalPosition = at;
        if (addChangePosition2)
            at += Maths.Lerp(minPos2, maxPos2, positionNormalizeCurve2.At(_t));
        indicator.OrNone()?.LocalPosition = at;
    }

    private void ShowPercent(int percent)
    {
        if (powetTxt == null || percent == _shownPercent)
            return;
        _shownPercent = percent;
        powetTxt.Text = string.Create(CultureInfo.InvariantCulture, $"{percent}%");
    }

    /// <summary>Calculates the power of the launch: full if the needle is upright, minimum if it is at either end.</summary>
    public void CalculatePower()
    {
        var end = Math.Abs(angleCurve.At(1));
        var share =
            powerFromCurve ? Maths.Clamp01(powerCurve.At(_t))
            : end == 0 ? 1
            : Math.Min(1, Math.Abs((end - Math.Abs(angleCurve.At(_t))) / end));
        power = Maths.Clamp(minPower + (maxPower - minPower) * share, MinPower, 1);
    }

    public void HandleOnGameplayStart()
    {
        _gameplayStarted = true;
        CalculatePower();
        ShowPercent(Maths.Round(power * 100));
        if (power < 1)
            return;
        perfectHitRewardAnim.OrNone()?.Show();
        CoinsManager.Instance?.AddCoins(perfectHitCoins, true, true);
    }

    public void HandleBoardShow(Board board)
    {
        if (board == Board.gamePlay)
            StartRoutine(DisableIndicator());
        else if (board == Board.playMenu)
            _rectAnim.OrNone()?.Show();
        else
            _rectAnim.OrNone()?.Hide();
    }

    public IEnumerator DisableIndicator()
    {
        foreach (var item in disableImmediatelyOnGameplayStart)
            item.OrNone()?.SetActive(false);
        yield return Wait.RealSeconds(1.2);
        _rectAnim.OrNone()?.Hide();
        yield return Wait.RealSeconds(0.5);
        perfectHitRewardAnim.OrNone()?.Hide();
    }
}
