namespace Tanks;

/// <summary>Planes that fly straight ahead once they are triggered.</summary>
public sealed class PlaneController : Component
{
    public bool autoStart;
    public bool moveInProgress;

    /// <summary>Speed of the planes, in metres per second.</summary>
    public float speed = 10;
    public SceneObject? planesParent;

    protected override void OnFirstFrame()
    {
        planesParent.OrNone()?.SetActive(false);
        if (autoStart)
            Activate();
    }

    public void Activate()
    {
        planesParent.OrNone()?.SetActive(true);
        moveInProgress = true;
    }

    protected override void FrameStep()
    {
        if (moveInProgress)
            Transform.Move(new Vector3(0, 0, speed * Time.Delta));
    }
}
