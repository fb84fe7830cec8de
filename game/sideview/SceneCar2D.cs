namespace Game;

/// <summary>A car that stands in the scene for the slingshot to hit.</summary>
public class SceneCar2D : Component
{
    public event Action? OnCarDestroy;

    protected void RaiseCarDestroy() => OnCarDestroy?.Invoke();
}
