namespace Game;

// What pops up by itself after a run: one after the other.
public sealed partial class GameManager
{
    private static readonly List<PopupTypeEnum> PopupQueue = [];

    /// <summary>The popup whose turn it is. Writing adds to the end of the queue; none empties it.</summary>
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

    /// <summary>Queues what may pop up after the reload; with nothing queued an advertisement may come instead.</summary>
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
