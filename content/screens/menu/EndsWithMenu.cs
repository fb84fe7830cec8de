namespace GameContent;

/// <summary>Hides a text of the menu as soon as a run begins.</summary>
internal sealed class EndsWithMenu : Component
{
    protected override void FrameStep()
    {
        if (GameManager.inGameplay)
            Object.SetActive(false);
    }
}
