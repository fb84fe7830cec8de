namespace GameContent;

/// <summary>
/// Moves the camera during a run, or adapts something in the scene to what the camera shows. <see cref="RunCamera"/> calls it once a frame.
/// </summary>
internal abstract class CameraControl : Component
{
    /// <summary>Controls with the same order run in the order in which they were added.</summary>
    public abstract CameraOrder Order { get; }

    public abstract void CameraStep();
}
