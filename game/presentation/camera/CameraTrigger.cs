namespace Game;

/// <summary>
/// Raises an event when something enters this volume. In editions with a ball, the camera can also stop for a while at this moment.
/// </summary>
public sealed class CameraTrigger : Component
{
    public SceneEvent VolumeEnterEvent = new();

    /// <summary>Bit mask of the layers whose objects this volume reacts to.</summary>
    public int layerMask;

    /// <summary>
    /// Whether the camera stops following the ball for a while. It keeps looking at the place where the ball entered this volume.
    /// <see cref="cameraDistanceFactor"/> changes the camera's distance.
    /// </summary>
    public bool showEventMode;

    /// <summary>For this many seconds, the camera looks at the place where the ball entered this volume.</summary>
    public float eventModeDuration = 2;

    /// <summary>Factor of the camera's distance. Above 1, the camera watches from farther away.</summary>
    public float cameraDistanceFactor = 1;
    public bool reduceCameraDistance;

    private bool Counts(Collider other) => (layerMask >> other.Object.Layer & 1) != 0;

    protected override void TriggerBegan(Collider other)
    {
        if (!Counts(other))
            return;
        VolumeEnterEvent.Raise();
        CallEvent();
    }

    protected override void TriggerStays(Collider other)
    {
        if (reduceCameraDistance && Counts(other) && other.Get<BallController>() is { } ball)
            ball.cameraDistanceFactor = 1;
    }

    public void CallEvent()
    {
        if (showEventMode)
            CameraController.Instance?.ShowEventMode(eventModeDuration, cameraDistanceFactor);
    }
}
