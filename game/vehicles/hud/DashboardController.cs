using System.Globalization;
using Palvane.Localization;
using static Game.MultiProjectTypeEnum;

namespace Game;

/// <summary>
/// The cockpit on the screen: throttle, trembling needle, boost gauge and the level's progress. After the first crash, the displays
/// flicker, the glass is cracked and the ornaments swing.
/// </summary>
public sealed partial class DashboardController : Component
{
    private const string _GAME_DASHBOARD_DISABLE_KEY = "_GAME_DASHBOARD_DISABLE";
    private const float WheelGrowth = 1.5f;
    private const float MinHandleFill = 0.666f;
    private const float Tremble = 0.033f;
    private const int StepsBetweenLamps = 5;

    private static readonly EditionSet CanBeSwitchedOff = Sorvello;

    public bool disableDashboard;
    public bool disableDashboardAtFirstLevel;

    public Transform? steeringWheelTrans;
    public Transform? steeringWheelParentTrans;

    public Transform? throttleHandleTrans;

    /// <summary>Position of the throttle when it is closed.</summary>
    public Vector3 throttle0;

    /// <summary>Position of the throttle at full power.</summary>
    public Vector3 throttle1;
    public Image? throttleLever;
    public Image? throttleHandle;

    /// <summary>Shows full throttle after the jump until the player touches the screen.</summary>
    public bool forceThrottleUpAtStart;
    public SceneObject? autoBoostOn;
    public SceneObject? autoBoostOff;

    // The needle of the cockpit's small speedometer, and its positions:
    public Transform? smallSpeedometerRotateParent;

    /// <summary>Rotation of the small needle, in degrees, after the player has held a finger on the screen for a while.</summary>
    public Vector3 small0 = new(0, 0, 494);

    /// <summary>Rotation of the small needle, in degrees, while no finger is on the screen.</summary>
    public Vector3 small1 = new(0, 0, 226.5f);

    // The boost gauge and its settings:
    public bool useBoost = true;
    public Transform? boostRotateTrans;

    /// <summary>Rotation of the boost gauge's needle when no boost is left, in degrees.</summary>
    public Vector3 boost0 = new(0, 0, 180);

    /// <summary>Rotation of the boost gauge's needle when the boost is full, in degrees.</summary>
    public Vector3 boost1 = new(0, 0, -180);

    /// <summary>
    /// The needle of the boost gauge shows the remaining fraction of the boost. Before that, this value is added to the fraction, and the
    /// sum is multiplied by <see cref="boostMultiplierFactor"/>.
    /// </summary>
    public float boostAddFactor = 0.105f;

    /// <summary>See <see cref="boostAddFactor"/>.</summary>
    public float boostMultiplierFactor = 0.82f;
    public Image? boostFillImage;

    public DashboardBrokenGlass? brokenGlass;
    public List<DashboardWunderZentrikBaum> dashboardWunderZentrikBaums = [];
    public Label? levelNumberLabel;
    public Label? levelCompletedPercentage;

    private bool _waitForStartRoutine = true;
    private float _throttleFactor;
    private float _smallRotationFactor = 1;
    private float _smallRotationFactorDisortion;
    private float _boostFactor;
    private bool _boostStartAnim;
    private int _displayedLevelCompleted;
    private int _noiseSkipFrame = StepsBetweenLamps - 1;

    private static RearWheelDrive? Vehicle => NewCarCounterManager.Instance?.CarScript;

    protected override void OnFirstFrame() => ShowAutomatic(forceThrottleUpAtStart);

    private void ShowAutomatic(bool on)
    {
        autoBoostOn.OrNone()?.SetActive(on);
        autoBoostOff.OrNone()?.SetActive(!on);
    }

    protected override void FrameStep()
    {
        if (_waitForStartRoutine && GameManager.inGameplay)
        {
            if (IsSwitchedOff())
            {
                LeaveOnlySteeringWheel();
                return;
            }
            _waitForStartRoutine = false;
            InitWhenGameplayStart();
        }
        var delta = Time.Delta;
        FollowThrottle(delta);
        ShowThrottle();
        ShowSmallSpeed(delta);
        if (useBoost)
            ShowBoost(delta);
    }

    private bool IsSwitchedOff()
    {
        if (!CanBeSwitchedOff.HasCurrent)
            return false;
        disableDashboard = RemoteValue.GetParameter(_GAME_DASHBOARD_DISABLE_KEY, disableDashboard);
        return disableDashboard || disableDashboardAtFirstLevel && LevelSelectController.CurrentLevelIndex == 0;
    }

    private void LeaveOnlySteeringWheel()
    {
        Enabled = false;
        if (steeringWheelTrans != null)
        {
            steeringWheelTrans.SetParent(steeringWheelParentTrans);
            Centre(steeringWheelTrans);
            if (steeringWheelTrans.Get<SteeringWheel>() is { } wheel)
            {
                Enlarge(wheel.rotTrans);
                if (wheel.useRotTrans2)
                    Enlarge(wheel.rotTrans2);
            }
        }
        if (Transform.ChildCount > 0)
            Transform.Child(0).Object.SetActive(false);
        if (Get<DashboardAltitudeController>() is { } altitude)
            altitude.Enabled = false;
    }

    private static void Enlarge(Transform? part)
    {
        if (part == null)
            return;
        Centre(part);
        part.LocalScale *= WheelGrowth;
    }

    private static void Centre(Transform part) => part.LocalPosition = part.LocalPosition with { X = 0 };

    public void InitWhenGameplayStart()
    {
        if (useBoost)
        {
            CallLater(BoostStartAnim, 0.5);
            boostFillImage.OrNone()?.FillAmount = 0;
        }
        levelNumberLabel
            .OrNone()
            ?.SetParameter(0, (LevelSelectController.Instance?.TotalLevelID ?? 1).ToString("N0", CultureInfo.InvariantCulture));
        ShowCompleted(0);
        if (lights1.Length > 0)
            StartRoutine(EnableLights1());
    }

    public void BoostStartAnim() => _boostStartAnim = true;

    private void FollowThrottle(float delta)
    {
        if (forceThrottleUpAtStart && GameManager.inGameplay && Vehicle is { afterJump: true })
        {
            _throttleFactor = Maths.Lerp(_throttleFactor, 1, delta * 6);
            if (!PlayerInput.PointerHeld)
                return;
            forceThrottleUpAtStart = false;
            ShowAutomatic(false);
        }
        else if (PlayerInput.PointerHeld)
        {
            _throttleFactor = Maths.Lerp(_throttleFactor, 1, delta * 10);
            if (_smallRotationFactor > 0)
                _smallRotationFactor -= 0.25f * delta;
        }
        else
        {
            _throttleFactor = Maths.Lerp(_throttleFactor, 0, delta * 8);
            if (_smallRotationFactor < 1)
                _smallRotationFactor += 0.5f * delta;
        }
    }

    private void ShowThrottle()
    {
        throttleHandleTrans.OrNone()?.LocalPosition = Maths.Lerp(throttle0, throttle1, _throttleFactor);
        throttleLever.OrNone()?.FillAmount = _throttleFactor;
        throttleHandle.OrNone()?.FillAmount = GetThrottleHandleFillAmount(_throttleFactor);
    }

    public static float GetThrottleHandleFillAmount(float value) => Math.Max(value, MinHandleFill);

    private void ShowSmallSpeed(float delta)
    {
        var tremble = Maths.Round((float)Time.SinceLoad * 4) % 2 != 0 ? -Tremble : Tremble;
        _smallRotationFactorDisortion = Maths.Lerp(_smallRotationFactorDisortion, tremble, delta * 2);
        if (smallSpeedometerRotateParent != null)
            smallSpeedometerRotateParent.Rotation = Maths.FromEuler(
                Maths.Lerp(small0, small1, _smallRotationFactor + _smallRotationFactorDisortion)
            );
    }

    private void ShowBoost(float delta)
    {
        if (boostFillImage == null)
            return;
        if (_boostStartAnim)
        {
            boostFillImage.FillAmount += 0.85f * delta;
            _boostStartAnim = boostFillImage.FillAmount < 1;
        }
        _boostFactor = Maths.Lerp(_boostFactor, (boostFillImage.FillAmount + boostAddFactor) * boostMultiplierFactor, delta * 3);
        boostRotateTrans.OrNone()?.Rotation = Maths.FromEuler(Maths.Lerp(boost0, boost1, _boostFactor));
    }

    protected override void PhysicsStep()
    {
        if (_noiseSkipFrame-- > 0)
            return;
        _noiseSkipFrame = StepsBetweenLamps - 1;
        var vehicle = Vehicle;
        if (_enableWhiteNoise)
        {
            FlickerNoise();
            UpdateLights2Collision();
        }
        else
        {
            if (vehicle is { afterFirstHit: true })
                Crash();
            UpdateLights3();
            UpdateLights0();
            UpdateLights2();
        }
        if (vehicle is null || ResultScreenManager.Instance is not { } result)
            return;
        var completed = Maths.Round(result.Progress01(vehicle.currentDistance) * 100);
        if (completed != _displayedLevelCompleted)
            ShowCompleted(completed);
    }

    private void ShowCompleted(int percent)
    {
        _displayedLevelCompleted = percent;
        levelCompletedPercentage.OrNone()?.SetTextDirectly(string.Create(CultureInfo.InvariantCulture, $"{percent}%"));
    }
}
