namespace Game;

/// <summary>One of the two who fight.</summary>
public class FighterController : Component
{
    public Transform Trans => Transform;
}
