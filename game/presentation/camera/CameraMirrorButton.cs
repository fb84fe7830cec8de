namespace Game;

/// <summary>A button that switches the mirrored view on and off.</summary>
public sealed class CameraMirrorButton : Component
{
    public void VerticalCameraMirrorClicked() => CameraMirrorController.FlipMirrorCameraInVertically();
}
