namespace Game;

/// <summary>Moves, turns, scales or fades an object from a start to an end pose.</summary>
public class AnimatedObject : Component
{
    public void Enable()
    {
    }

    public void SetStartPosition()
    {
    }

    public void SetEndPosition()
    {
    }
}
