namespace GameContent;

/// <summary>Hides the giant shirt that a driver has caught in flight when he wins, so that his own clothes are seen.</summary>
internal sealed class HiddenOnWin : Component
{
    protected override void LateStep()
    {
        if (GameManager.win)
            Object.SetActive(false);
    }
}
