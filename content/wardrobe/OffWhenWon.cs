namespace GameContent;

/// <summary>A winner takes it off: his own clothes are to be seen.</summary>
internal sealed class OffWhenWon : Component
{
    protected override void LateStep()
    {
        if (GameManager.win)
            Object.SetActive(false);
    }
}
