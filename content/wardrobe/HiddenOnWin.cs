namespace GameContent;

/// <summary>Hides the worn shirt when the driver has won, so that his own clothes are seen.</summary>
internal sealed class HiddenOnWin : Component
{
    protected override void LateStep()
    {
        if (GameManager.win)
            Object.SetActive(false);
    }
}
