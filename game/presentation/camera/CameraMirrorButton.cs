namespace Game;

/// <summary>The button that mirrors the view.</summary>
public sealed class CameraMirrorButton : Component
{
    public void VerticalCameraMirrorClicked() => CameraMirrorController.FlipMirrorCameraInVertically();
}
