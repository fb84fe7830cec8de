using System.Globalization;

namespace Game;

/// <summary>A button that opens one of the publisher's other games and gives coins for the visit.</summary>
public sealed class ButtonCoinsForCP : Component
{
    public bool appNameUpperCase;
    public UiText?[] appNameTxt = [];
    public Image? appIcon;
    public UiText?[] rewardText = [];
    public SceneObject?[] notifDotContentObjects = [];
    public SceneObject?[] normalContentObjects = [];
    public SceneEvent OnNormalContentEvent = new();
    public SceneObject?[] installedContentObjects = [];
    public SceneEvent OnInstalledContentEvent = new();

    private int rewardValue = -1;
    private AnimatedObject? iconAnim;
    private bool? buttonInstalledState;
    private bool? buttonVisibleState;

    public DisplayAppEnumType AppType { get; private set; } = DisplayAppEnumType.NONE;

    public bool ButtonInstalledState => buttonInstalledState == true;

    public bool ButtonVisibleState => buttonVisibleState == true;

    protected override void OnCreated() => Get<Button>()?.OnClick.Add(Clicked);

    public void Init(DisplayAppEnumType appType, int rewardValue)
    {
        UpdateRewardValue(rewardValue);
        Init(appType);
    }

    public void Init(DisplayAppEnumType appType)
    {
        AppType = appType;
        var info = DisplayAppCrossPromoConfig.Instance?.GetAppSettingsInfo(appType);
        if (appIcon != null)
        {
            appIcon.Sprite = info?.AppIcon;
            appIcon.Enabled = appIcon.Sprite != null;
            iconAnim = appIcon.Get<AnimatedObject>();
            iconAnim.OrNone()?.AnimateWhenDisabled = true;
        }
        // Show the game's name, or its identifier if the catalogue of games doesn't list it.
        var name = info?.AppName ?? appType.ToString();
        foreach (var text in appNameTxt)
            UiTexts.SetText(text, appNameUpperCase ? name.ToUpper(CultureInfo.CurrentCulture) : name);
    }

    public void UpdateRewardValue(int value)
    {
        rewardValue = value;
        foreach (var text in rewardText)
            UiTexts.SetText(text, "+" + AmountText.Of(value));
    }

    public void SetIconAnimDeltaPercentage(bool state, float percentage)
    {
        if (iconAnim == null)
            return;
        if (!state)
        {
            iconAnim.Disable(true);
            return;
        }
        iconAnim.DeltaStartTime = iconAnim.AnimDuration * percentage;
        iconAnim.Enable();
    }

    public void SetButtonInstallState(bool installed)
    {
        if (buttonInstalledState == installed)
            return;
        buttonInstalledState = installed;
        notifDotContentObjects.SetActive(!installed);
        var looksInstalled = installed || rewardValue <= 0;
        normalContentObjects.SetActive(!looksInstalled);
        installedContentObjects.SetActive(looksInstalled);
        (looksInstalled ? OnInstalledContentEvent : OnNormalContentEvent).Raise();
    }

    public void SetButtonVisibleState(bool visible)
    {
        if (buttonVisibleState == visible)
            return;
        buttonVisibleState = visible;
        Object.SetActive(visible);
    }

    public void Clicked() => CoinsStorePanel.Instance?.OpenCrossPromo(AppType);
}
