using System.Globalization;

namespace Game;

/// <summary>
/// Shows the current run in slow motion for a moment, from a second camera beside the vehicle. An overlay makes the view look like a
/// camcorder's.
/// </summary>
public sealed class SlowMotionCamera : Component
{
    private const float ShotScale = 0.33f;
    private const float Height = 2;
    private const float Blink = 0.66f;
    private const float LowBattery = 1 / 6f;

    private static SlowMotionCamera? _instance;

    /// <summary>Horizontal distance of the camera from the vehicle, in metres.</summary>
    public float cameraDeltaDistance = 20;

    public SceneObject? slowMotionCameraHud;
    public UiText? slowMotionCameraTimerTxt;
    public UiText? slowMotionCameraDateTxt;
    public Image? slowMotionCameraRecIcon;

    /// <summary>
    /// Bars of the camcorder's battery symbol, which shows how full the device's battery is. The last bar disappears first.
    /// </summary>
    public Image?[] slowMotionCameraBatteryChunks = [];

    public Image? batteryEmpty;

    private Camera? _myCamera;
    private Transform? _carTrans;
    private double _disableTime;
    private bool _isBatteryEmpty;
    private float _cameraTimer;

    /// <summary>The camera of the current shot, or null.</summary>
    public Camera? ActiveCamera => Enabled ? _myCamera : null;

    public static SlowMotionCamera? Instance => SceneSingleton.Find(ref _instance);

    protected override void OnFirstFrame()
    {
        _myCamera = Below<Camera>(inactive: true);
        EndShot();
    }

    /// <summary>
    /// Starts the slow motion. The camera is placed on the side of the vehicle that faces away from the object that was hit. Does nothing
    /// if slow motion is already running.
    /// </summary>
    public void EnableSlowMotionCamera(Transform hitTrans, float duration)
    {
        if (Enabled || NewCarCounterManager.Instance?.CarScript is not { } vehicle)
            return;
        _disableTime = Time.RealNow + duration;
        Time.Scale = ShotScale;
        _carTrans = vehicle.Transform;
        var place = _carTrans.Position;
        var offset = place - hitTrans.Position;
        place += Maths.Normalise(offset with { Y = 0 }) * cameraDeltaDistance;
        Transform.Position = place with { Y = Height };
        Enabled = true;
        _myCamera.OrNone()?.Enabled = true;
        EnableSlowMotionGUI();
    }

    private void EnableSlowMotionGUI()
    {
        Show(slowMotionCameraRecIcon, true);
        slowMotionCameraHud.OrNone()?.SetActive(true);
        _cameraTimer = 0;
        var bars = DeviceFacts.Battery * slowMotionCameraBatteryChunks.Length;
        _isBatteryEmpty = bars <= LowBattery;
        for (var i = 0; i < slowMotionCameraBatteryChunks.Length; i++)
            Show(slowMotionCameraBatteryChunks[i], !_isBatteryEmpty && bars > i);
        Show(batteryEmpty, _isBatteryEmpty);
        Write(slowMotionCameraDateTxt, Clock.LocalNow.ToString("dd.MM.yyyy", CultureInfo.InvariantCulture));
    }

    protected override void LateStep()
    {
        if (_myCamera != null && _carTrans != null)
            _myCamera.Transform.LookAt(_carTrans.Position);
        if (Time.Reached(Time.RealNow, _disableTime))
        {
            Time.Scale = 1;
            EndShot();
            return;
        }
        _cameraTimer += Time.RealDelta;
        Write(slowMotionCameraTimerTxt, GameManager.Instance?.GetTimeStringWithCentyseconds(_cameraTimer) ?? "");
        BlinkIcons();
    }

    private void BlinkIcons()
    {
        if (slowMotionCameraRecIcon == null)
            return;
        var isShown = _cameraTimer % Blink <= Blink / 2;
        if (slowMotionCameraRecIcon.Enabled == isShown)
            return;
        slowMotionCameraRecIcon.Enabled = isShown;
        if (_isBatteryEmpty)
            Show(batteryEmpty, !isShown);
    }

    private void EndShot()
    {
        _myCamera.OrNone()?.Enabled = false;
        Write(slowMotionCameraTimerTxt, "");
        slowMotionCameraHud.OrNone()?.SetActive(false);
        Enabled = false;
    }

    private static void Show(Image? image, bool shown)
    {
        image.OrNone()?.Enabled = shown;
    }

    private static void Write(UiText? text, string value)
    {
        text.OrNone()?.Text = value;
    }
}
