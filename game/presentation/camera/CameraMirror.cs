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

    /// <summary>A factor rather than a whole projection: the field of view goes on changing.</summary>
    public void RefreshCameraView(bool verticalMirrorEnabled) =>
        _cam.ProjectionFactor = verticalMirrorEnabled ? CameraMirrorController.VerticalScaleMatrix : Matrix4x4.Identity;
}
