namespace Tanks;

public sealed class PlanesTrigger : Component
{
    public List<PlaneController> planes = [];

    /// <summary>Starts the planes. Called by events that are set up in the scene.</summary>
    public void Activate()
    {
        foreach (var plane in planes)
            plane.OrNone()?.Activate();
    }
}
