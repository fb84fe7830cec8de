namespace GameContent;

/// <summary>For words that rise from the menu: a run may begin while they are still there.</summary>
internal sealed class EndsWithMenu : Component
{
    protected override void FrameStep()
    {
        if (GameManager.inGameplay)
            Object.SetActive(false);
    }
}
