using System.Globalization;

namespace Game;

/// <summary>The camera of the train game. It follows a point on the train or in the level; a station can move it to its own view.</summary>
public sealed class TrainCamera : BehaviourSingleton<TrainCamera>
{
    public sealed class CameraSettings
    {
        /// <summary>Whether the followed point moves with the locomotive.</summary>
        public bool setPatentToTrain;

        /// <summary>Whether the player can move the view by touch.</summary>
        public bool allowMove;

        public Vector3 initLocalPosition;
        public Vector3 initLocalRotation;

        /// <summary>Keeps the rotation in world space, regardless of the followed point's rotation.</summary>
        public bool forceGlobalRotation;

        public bool lookAtTarget;
        public float FOV = 60;
    }

    public Camera? mainCamera;
    public Transform? cameraTargetIntermediaryTransform;

    /// <summary>How fast the camera moves to a new view.</summary>
    public float intermediarySpeedFactor = 4;

    /// <summary>Parent of the followed point in views that do not move with the train.</summary>
    public Transform? levelParentTrans;

    public UiText? cameraIndexTxt;

    /// <summary>Degrees of rotation per pixel of a swipe.</summary>
    public float swipeSpeed = 0.5f;

    /// <summary>Degrees of the field of view per pixel of a pinch.</summary>
    public float pinchSpeed = 0.1f;

    /// <summary>Smallest field of view, in degrees.</summary>
    public float minZoom = 5;

    /// <summary>Largest field of view, in degrees.</summary>
    public float maxZoom = 60;
    public CameraSettings[] cameraSettings = [];
    public int currentCameraSettingsIndex;

    private Quaternion targetTransRotation = Quaternion.Identity;
    private Vector3 directionToLookAt;
    private Transform? forcedStaticIntermediaryTransform;
    private Transform? forcedLookAtTransform;

    // Field of view that a station asks for. If 0 or less, no station asks for one.
    private float forcedFieldOfView = -1;
    private float _fieldOfView;
    private float _widening;

    public CameraSettings? currentCameraSettings { get; private set; }

    public Transform trans => Transform;

    protected override void OnFirstFrame()
    {
        if (cameraSettings.Length > 0)
            ApplyCameraSettings(cameraSettings[currentCameraSettingsIndex]);
    }

    public void ApplyCameraSettings(CameraSettings newSettings)
    {
        currentCameraSettings = newSettings;
        if (cameraTargetIntermediaryTransform != null)
        {
            var locomotive =
                newSettings.setPatentToTrain && TrainGameManager.Instance?.mainTrain.OrNone() is { railcars: [var first, ..] }
                    ? first
                    : null;
            cameraTargetIntermediaryTransform.SetParent(locomotive is null ? levelParentTrans.OrNone() : locomotive.Transform);
            cameraTargetIntermediaryTransform.LocalPosition = newSettings.initLocalPosition;
            cameraTargetIntermediaryTransform.LocalEuler = newSettings.initLocalRotation;
        }
        _fieldOfView = newSettings.FOV;
        ShowFieldOfView();
        cameraIndexTxt.OrNone()?.Text = currentCameraSettingsIndex.ToString(CultureInfo.InvariantCulture);
    }

    public void SwitchCamera()
    {
        if (cameraSettings.Length == 0)
            return;
        currentCameraSettingsIndex = (currentCameraSettingsIndex + 1) % cameraSettings.Length;
        ApplyCameraSettings(cameraSettings[currentCameraSettingsIndex]);
    }

    /// <summary>Called when the train was replaced. The followed point may have been destroyed with the old locomotive.</summary>
    public void UpdatedMainTrain()
    {
        if (currentCameraSettings is { } settings)
            ApplyCameraSettings(settings);
    }

    public void UseForceIntermediaryTransform(Transform t) => forcedStaticIntermediaryTransform = t;

    public void UseDefaultIntermediaryTransform() => forcedStaticIntermediaryTransform = null;

    public void UseForcesLookAtTransform(Transform t) => forcedLookAtTransform = t;

    public void UseDefaultLookAtTransform() => forcedLookAtTransform = null;

    public void UseForcedFieldOfView(float degrees) => forcedFieldOfView = degrees;

    public void UseDefaultFieldOfView() => forcedFieldOfView = -1;

    /// <summary>Does nothing, because this camera never stops. It exists because events in the scene files call it.</summary>
    public void StopStartCamera()
    {
    }

    protected override void FrameStep()
    {
        if (cameraTargetIntermediaryTransform == null)
        {
            cameraTargetIntermediaryTransform = new SceneObject("CameraTargetIntermediaryTransform").Transform;
            UpdatedMainTrain();
        }
        if (PlayerInput.KeyDown(KeyCode.C))
            SwitchCamera();
        if (currentCameraSettings is not { } settings)
            return;
        // Ignore swipes while time is stopped, because the view springs back only while time passes.
        if (settings.allowMove && Time.Delta > 0)
            TakeFingers();
        var followed = forcedStaticIntermediaryTransform.OrNone() ?? cameraTargetIntermediaryTransform;
        var share = Maths.Clamp01(Time.Delta * intermediarySpeedFactor);
        Transform.Position = Maths.Lerp(Transform.Position, followed.Position, share);
        Transform.Rotation = Maths.Slerp(Transform.Rotation, RotationTarget(settings, followed, share), share);
        _widening = Maths.Lerp(_widening, forcedFieldOfView > 0 ? forcedFieldOfView - _fieldOfView : 0, share);
        ShowFieldOfView();
    }

    private void ShowFieldOfView()
    {
        mainCamera.OrNone()?.FieldOfView = _fieldOfView + _widening;
    }

    private Quaternion RotationTarget(CameraSettings settings, Transform followed, float share)
    {
        if (forcedLookAtTransform != null)
        {
            directionToLookAt = forcedLookAtTransform.Position - followed.Position;
            targetTransRotation = Maths.LookRotation(directionToLookAt);
        }
        else if (settings.forceGlobalRotation)
        {
            targetTransRotation = Maths.FromEuler(settings.initLocalRotation);
        }
        else
        {
            targetTransRotation = Maths.Slerp(targetTransRotation, followed.Rotation, share);
        }
        return targetTransRotation;
    }

    /// <summary>Reads the fingers on the screen. One finger turns the view, which springs back afterwards. Two fingers zoom.</summary>
    private void TakeFingers()
    {
        var count = PlayerInput.TouchCount;
        if (count == 1)
        {
            var finger = PlayerInput.Touch(0);
            if (finger.Phase == TouchPhase.Moved)
                Transform.Turn(finger.Movement.Y * swipeSpeed, -finger.Movement.X * swipeSpeed, 0, own: false);
        }
        else if (count == 2)
        {
            var a = PlayerInput.Touch(0);
            var b = PlayerInput.Touch(1);
            var before = Vector2.Distance(a.Position - a.Movement, b.Position - b.Movement);
            var closer = before - Vector2.Distance(a.Position, b.Position);
            _fieldOfView = Maths.Clamp(_fieldOfView + closer * pinchSpeed, minZoom, maxZoom);
        }
    }
}
