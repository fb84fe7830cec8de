/*
 * Polls the pointer in FrameStep and starts gameplay while neither GameManager flag is set.
 */
namespace GameContent;

internal sealed class StartOnPress : Component
{
    protected override void FrameStep()
    {
        if (PlayerInput.PointerDown && !GameManager.inGameplay && !GameManager.wasInGameplay)
            GameManager.Instance?.StartGameplay();
    }
}
