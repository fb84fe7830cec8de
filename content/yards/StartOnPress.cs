namespace GameContent;

/// <summary>Starts the run at any press.</summary>
internal sealed class StartOnPress : Component
{
    protected override void FrameStep()
    {
        if (PlayerInput.PointerDown && !GameManager.inGameplay && !GameManager.wasInGameplay)
            GameManager.Instance?.StartGameplay();
    }
}
