namespace Tanks;

/// <summary>Calls a group of planes.</summary>
public sealed class PlanesTrigger : Component
{
    public List<PlaneController> planes = [];

    /// <summary>Calls the planes; for the scenes' events.</summary>
    public void Activate()
    {
        foreach (var plane in planes)
            plane.OrNone()?.Activate();
    }
}
