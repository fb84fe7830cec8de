namespace Game;

/// <summary>Mirrors its camera's image if the player has chosen that.</summary>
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

    /// <summary>Uses a factor and not a complete projection, because the field of view keeps changing.</summary>
    public void RefreshCameraView(bool verticalMirrorEnabled) =>
        _cam.ProjectionFactor = verticalMirrorEnabled ? CameraMirrorController.VerticalScaleMatrix : Matrix4x4.Identity;
}
