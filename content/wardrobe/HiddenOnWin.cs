namespace GameContent;

/// <summary>When the driver wins, hides the giant shirt that he wears, so that his own clothes are seen.</summary>
internal sealed class HiddenOnWin : Component
{
    protected override void LateStep()
    {
        if (GameManager.win)
            Object.SetActive(false);
    }
}
