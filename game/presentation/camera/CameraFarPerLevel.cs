namespace Game;

/// <summary>Sets the view distance of a level.</summary>
public sealed class CameraFarPerLevel : Component
{
    public float customCameraFar = 1000;

    protected override void OnCreated()
    {
        if (Camera.Main is { } main)
        {
            main.Far = customCameraFar;
            return;
        }
        foreach (var camera in Camera.All)
            if (!camera.Orthographic)
                camera.Far = customCameraFar;
    }
}
