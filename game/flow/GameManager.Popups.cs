namespace Game;

// The popups that appear automatically after a run, one after another.
public sealed partial class GameManager
{
    private static readonly List<PopupTypeEnum> PopupQueue = [];

    /// <summary>The current popup. Setting it adds a popup to the queue, and setting it to None clears the queue.</summary>
    public static PopupTypeEnum PopupType
    {
        get => PopupQueue.Count > 0 ? PopupQueue[0] : PopupTypeEnum.None;
        set
        {
            if (value == PopupTypeEnum.None)
                PopupQueue.Clear();
            else if (PopupQueue.Count == 0 || PopupQueue[^1] != value)
                PopupQueue.Add(value);
        }
    }

    public static void PopupTypeShowed(PopupTypeEnum type) => PopupQueue.Remove(type);

    /// <summary>
    /// Adds the popups that appear after the next reload of the main scene. If there are no popups to show, an ad may be shown instead.
    /// </summary>
    public void PrepareRateMeOrInterstitial()
    {
        if (RateMeController.Instance is { CanShowRateMe: true })
            PopupType = PopupTypeEnum.RateMe;
        if (BonusLevelPopup.Instance is { CanShowPopup: true })
            PopupType = PopupTypeEnum.BonusLevel;
        if (FortuneWheelPopup.Instance is { CanShowPopup: true })
            PopupType = PopupTypeEnum.FortuneWheel;
        if (PopupType == PopupTypeEnum.None)
            QvPluginsBinding.showInterstitialAd = true;
    }

    public void ClearRateMeOrInterstitial() => PopupType = PopupTypeEnum.None;
}
