namespace Game;

/// <summary>Marks a volume in which the camera is meant to chase, with the level's wishes for it. It does nothing by itself.</summary>
public sealed class ForceCameraChaseTrigger : Component
{
    public bool allowEnter = true;
    public bool allowExit;
    public int defaultConstraints;
}
