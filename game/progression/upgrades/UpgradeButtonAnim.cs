namespace Game;

/// <summary>Animates the picture of an upgrade button while it can be pressed, and shows another picture during a press.</summary>
public sealed class UpgradeButtonAnim : Component
{
    public ScaleButton? shaftScale;
    public RotateButton? shaftRotate;
    public RotateConstant? rotateConstant;
    public Image? iconDefault;

    /// <summary>Picture that is shown while the player presses the button.</summary>
    public SceneObject? iconOn;

    private UpgradeButton? upgradeButton;

    protected override void OnCreated()
    {
        upgradeButton = Get<UpgradeButton>();
        ShowPressed(false);
    }

    public void PointerDown() => ShowPressed(IsButtonActivated());

    public void PointerUp() => ShowPressed(false);

    private void ShowPressed(bool pressed)
    {
        iconOn.OrNone()?.SetActive(pressed);
        iconDefault.OrNone()?.Enabled = !pressed;
    }

    /// <summary>
    /// Whether a press buys the upgrade. If the player has too few coins, the display of his coins shakes and the store may open.
    /// </summary>
    public bool IsButtonActivated()
    {
        if (upgradeButton == null)
            return false;
        return upgradeButton.state switch
        {
            UpgradeButton.State.forCoins => CoinsManager.Instance?.HasCoins(upgradeButton.price, true, true) == true,
            UpgradeButton.State.forVideo => true,
            _ => false,
        };
    }

    public void Enable()
    {
        shaftScale.OrNone()?.Enable();
        shaftRotate.OrNone()?.Enable();
        rotateConstant.OrNone()?.Enabled = true;
    }

    public void Reset()
    {
        shaftScale.OrNone()?.Reset();
        shaftRotate.OrNone()?.Reset();
        rotateConstant.OrNone()?.Enabled = false;
    }
}
