namespace Game;

/// <summary>The play menu's window to the publisher's other games.</summary>
public class CrosspromoController : Component
{
    public void Hide()
    {
    }
}
