namespace Game;

/// <summary>Sets how far the camera can see in a level, in metres.</summary>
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
