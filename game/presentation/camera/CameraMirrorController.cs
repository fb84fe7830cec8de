namespace Game;

/// <summary>Whether the player wants the picture mirrored left to right.</summary>
public static class CameraMirrorController
{
    public const string CameraMirrorVerticalPrefs = "CameraMirrorVertical";

    private const int NotRead = -1;

    /// <summary>What mirrors a picture as a factor of its projection.</summary>
    public static readonly Matrix4x4 VerticalScaleMatrix = Matrix4x4.CreateScale(-1, 1, 1);

    private static int _cmve = NotRead;

    /// <summary>The picture was mirrored or put upright again; says which.</summary>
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

    /// <summary>The pointer as the scene behind a mirrored picture sees it: what is steered goes where the finger goes.</summary>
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
