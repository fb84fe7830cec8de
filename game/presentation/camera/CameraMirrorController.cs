namespace Game;

/// <summary>Whether the player has chosen to see the scene mirrored from left to right.</summary>
public static class CameraMirrorController
{
    public const string CameraMirrorVerticalPrefs = "CameraMirrorVertical";

    private const int NotRead = -1;

    /// <summary>Mirrors the image when multiplied with the camera's projection.</summary>
    public static readonly Matrix4x4 VerticalScaleMatrix = Matrix4x4.CreateScale(-1, 1, 1);

    private static int _cmve = NotRead;

    /// <summary>Raised when mirroring is switched on (true) or off (false).</summary>
    public static event Action<bool>? CameraVerticallyMirrorEvent;

    public static bool CameraMirrorVerticalEnabled
    {
        get
        {
            if (_cmve == NotRead)
                _cmve = Preferences.Get(CameraMirrorVerticalPrefs, 0);
            return _cmve == 1;
        }
        set
        {
            if (CameraMirrorVerticalEnabled == value)
                return;
            _cmve = value ? 1 : 0;
            Preferences.Set(CameraMirrorVerticalPrefs, _cmve);
        }
    }

    /// <summary>The pointer's position in the scene, mirrored if the image is mirrored, so that objects follow the finger.</summary>
    public static Vector2 ScenePointer => CameraMirrorVerticalEnabled
        ? PlayerInput.PointerPosition with { X = Screen.Width - PlayerInput.PointerPosition.X }
        : PlayerInput.PointerPosition;

    public static void FlipMirrorCameraInVertically()
    {
        var mirrored = !CameraMirrorVerticalEnabled;
        CameraMirrorVerticalEnabled = mirrored;
        CameraVerticallyMirrorEvent?.Invoke(mirrored);
    }
}
