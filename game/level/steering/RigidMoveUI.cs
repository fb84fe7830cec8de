using System.Globalization;

namespace Game;

/// <summary>The steering panel: a slider that steers and a wheel that shows the steering, in several designs.</summary>
public sealed class RigidMoveUI : Component
{
    private const string VariantKey = "RMUI_TEST";
    private const int StandardVariant = 3;

    /// <summary>The first touch of the slider starts the run.</summary>
    public bool startGameOnFirstClick;

    public bool hideWhenMoveDisbaled = true;
    public GuiRectAnim?[] guiAnims = [];
    public bool useOnlySlider = true;
    public Slider? slider;
    public Slider? sliderTarget;
    public Slider? sliderCurrent;

    /// <summary>The steering panel has several designs. This is the steering wheel of the first design.</summary>
    public Transform? middleObject;

    /// <summary>The steering panel has several designs. These are the steering wheels of all designs except the first.</summary>
    public Transform?[] middleObjects = [];

    /// <summary>Makes the steering wheel show the vehicle's position instead of the position to which the player steers.</summary>
    public bool middleObjectUseCurretRotation = true;

    /// <summary>Rotation of the steering wheel when the vehicle is at the edge of its range, in degrees.</summary>
    public float middleObjectRotMax = 360;
    public UiText? testVariantID;
    public UiText? testVariantID2;
    public Transform? sliderBackgroundOrigin;

    /// <summary>
    /// Positions of the slider's background, one for each test design from number 1 on. Design 0 uses the background's original position.
    /// </summary>
    public Transform?[] sliderBackgroundTrans = [];

    private RigidMoveOnInput? controller;
    private bool gameWasStarted;
    private (Vector3 Position, Quaternion Rotation, Vector3 Scale) _ownBackground;

    public int testToggleValue { get; private set; }

    protected override void OnCreated()
    {
        SetUp(slider);
        SetUp(sliderTarget);
        SetUp(sliderCurrent);
        slider.OrNone()?.OnChanged.Add(OnSliderValueChanged);
        if (sliderBackgroundOrigin != null)
            _ownBackground = Pose(sliderBackgroundOrigin);
        RefreshType();
        RigidMoveOnInput.OnInitEvent += Init;
        RigidMoveOnInput.OnStopSteeringEvent += StopSteering;
        RigidMoveOnInput.OnTargetAndCurrentFactorEvent += OnTargetAndCurrentFactor;
    }

    protected override void OnDestroyed()
    {
        slider.OrNone()?.OnChanged.Remove(OnSliderValueChanged);
        RigidMoveOnInput.OnInitEvent -= Init;
        RigidMoveOnInput.OnStopSteeringEvent -= StopSteering;
        RigidMoveOnInput.OnTargetAndCurrentFactorEvent -= OnTargetAndCurrentFactor;
    }

    private static void SetUp(Slider? one)
    {
        if (one == null)
            return;
        one.Min = -1;
        one.Max = 1;
        one.Value = 0;
    }

    public void Init(RigidMoveOnInput steered)
    {
        controller = steered;
        if (useOnlySlider)
            steered.UseOnlySlider(true);
    }

    public void OnSliderValueChanged(float value)
    {
        if (!useOnlySlider)
            return;
        if (startGameOnFirstClick && !BackButtonHandler.IsWaitingScreen)
        {
            startGameOnFirstClick = false;
            StartGameplay();
        }
        controller.OrNone()?.SetValueFromSlider(value);
    }

    public void StartGameplay()
    {
        if (gameWasStarted)
            return;
        gameWasStarted = true;
        GameManager.Instance?.StartGameplay();
    }

    public void OnTargetAndCurrentFactor(float target, float current, float tilt)
    {
        if (middleObject != null)
        {
            var turned = Maths.FromEuler(0, 0, middleObjectRotMax * (middleObjectUseCurretRotation ? tilt : target));
            middleObject.LocalRotation = turned;
            foreach (var wheel in middleObjects)
                wheel.OrNone()?.LocalRotation = turned;
        }
        sliderTarget.OrNone()?.Value = target;
        sliderCurrent.OrNone()?.Value = current;
    }

    public void StopSteering()
    {
        if (!hideWhenMoveDisbaled)
            return;
        guiAnims.Hide();
    }

    // The slider's value is a fraction of the steering range. While the range changes, the slider reports its value in each frame, even if
    // it doesn't move. Otherwise, the vehicle would keep its old target position.
    protected override void FrameStep()
    {
        if (RigidMoveCustomArea.IsActive && slider != null)
            slider.Notify();
    }

    public void TestToggleTypeSwitch()
    {
        var next = Preferences.Get(VariantKey, StandardVariant) + 1;
        Preferences.Set(VariantKey, next > middleObjects.Length ? 0 : next);
        RefreshType();
    }

    public void RefreshType()
    {
        var stored = Preferences.Get(VariantKey, StandardVariant);
        testToggleValue = stored > middleObjects.Length ? 0 : stored;
        var text = testToggleValue.ToString(CultureInfo.InvariantCulture);
        testVariantID.OrNone()?.Text = text;
        testVariantID2.OrNone()?.Text = text;
        middleObject.OrNone()?.Object.SetActive(testToggleValue == 0);
        for (var i = 0; i < middleObjects.Length; i++)
            middleObjects[i].OrNone()?.Object.SetActive(testToggleValue == i + 1);
        if (sliderBackgroundOrigin == null || sliderBackgroundTrans.Length == 0)
            return;
        var other =
            testToggleValue > 0 && testToggleValue <= sliderBackgroundTrans.Length ? sliderBackgroundTrans[testToggleValue - 1] : null;
        var pose = other == null ? _ownBackground : Pose(other);
        (sliderBackgroundOrigin.LocalPosition, sliderBackgroundOrigin.LocalRotation, sliderBackgroundOrigin.LocalScale) = pose;
    }

    private static (Vector3 Position, Quaternion Rotation, Vector3 Scale) Pose(Transform at) =>
        (at.LocalPosition, at.LocalRotation, at.LocalScale);
}
