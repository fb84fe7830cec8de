namespace GameContent;

/// <summary>
/// Shows who fights whom, but not to who comes back after a loss: he finds the opponent dizzy, and has to see that at once.
/// </summary>
internal sealed class Introduction : Component
{
    public AnimatedObject faces = null!;

    protected override void OnEnabled()
    {
        if (Levels.LostTries == 0)
            faces.Enable();
    }
}
