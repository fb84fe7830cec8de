namespace GameContent;

/// <summary>Hides its object when the player wins.</summary>
internal sealed class HiddenOnWin : Component
{
    protected override void LateStep()
    {
        if (GameManager.win)
            Object.SetActive(false);
    }
}
