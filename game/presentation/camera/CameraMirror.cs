namespace Game;

/// <summary>Mirrors the camera's image from left to right if the player has chosen that in the settings.</summary>
public sealed class CameraMirror : Component
{
    private Camera _cam = null!;

    protected override void OnCreated()
    {
        _cam = Get<Camera>()!;
        RefreshCameraView(CameraMirrorController.CameraMirrorVerticalEnabled);
        CameraMirrorController.CameraVerticallyMirrorEvent += RefreshCameraView;
    }

    protected override void OnDestroyed() => CameraMirrorController.CameraVerticallyMirrorEvent -= RefreshCameraView;

    /// <summary>
    /// Mirrors the image or shows it normally. Multiplies the camera's projection instead of replacing it, because the field of view keeps
    /// changing.
    /// </summary>
    public void RefreshCameraView(bool verticalMirrorEnabled) =>
        _cam.ProjectionFactor = verticalMirrorEnabled ? CameraMirrorController.VerticalScaleMatrix : Matrix4x4.Identity;
}
