namespace Game;

/// <summary>Chooses the ball of a level.</summary>
public class BallSelection : Component
{
    public void Initialize()
    {
    }
}
