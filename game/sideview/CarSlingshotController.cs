namespace Game;

/// <summary>A car that a slingshot throws.</summary>
public class CarSlingshotController : Component
{
    public void TryGameOver()
    {
    }
}
