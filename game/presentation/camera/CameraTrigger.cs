namespace Game;

/// <summary>Tells the scene, and the camera of the ball mode, that something has entered a place.</summary>
public sealed class CameraTrigger : Component
{
    public SceneEvent VolumeEnterEvent = new();

    /// <summary>What counts, a bit for each layer.</summary>
    public int layerMask;

    /// <summary>The camera holds still and watches from its distance times the factor.</summary>
    public bool showEventMode;

    /// <summary>Seconds for which the camera watches.</summary>
    public float eventModeDuration = 2;

    /// <summary>Factor of the camera's distance; above 1 it watches from farther off.</summary>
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
