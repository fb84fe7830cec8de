using Game;

namespace UI.CarSelect;

/// <summary>A message on the play menu that a vehicle was unlocked. A tap on the message opens the screen for selecting vehicles.</summary>
public sealed class UnlockCarNotification : Component
{
    private static UnlockCarNotification? _instance;

    public GuiRectAnim? notificationAnim;
    public Image? notificationImage;

    // Buttons of the message. If both are set, the message stays until one of them is pressed.
    public SceneObject? collectButtonContent;
    public SceneObject? useButtonContent;
    public GuiRectAnim?[] popupAnims = [];

    private readonly Action _hideLater;
    private int currentUnlockedCarID = -1;

    public UnlockCarNotification() => _hideLater = HideNotification;

    public static UnlockCarNotification? Instance => SceneSingleton.Find(ref _instance);

    public bool CanUseAsPopup => collectButtonContent != null && useButtonContent != null;

    protected override void OnCreated()
    {
        _instance = this;
        Transform.LocalPosition = Vector3.Zero;
        notificationAnim.OrNone()?.HideImmediately();
        popupAnims.HideImmediately();
    }

    /// <param name="displayTime">
    /// How long the message is shown, in seconds of game time. A message with buttons ignores this time and stays until a button is
    /// pressed.
    /// </param>
    public void ShowNotification(float displayTime, int carID, Sprite? carSprite, bool showUseButton)
    {
        if (GameTutorial.IsAnyTutorialEnabled || carSprite == null)
            return;
        CancelCall(_hideLater);
        notificationImage.OrNone()?.Sprite = carSprite;
        currentUnlockedCarID = carID;
        notificationAnim.OrNone()?.Show();
        if (CanUseAsPopup)
        {
            useButtonContent!.SetActive(showUseButton);
            popupAnims.Show();
        }
        else if (displayTime > 0.001f)
        {
            CallLater(_hideLater, displayTime);
        }
    }

    public void HideNotification()
    {
        HidePanel();
        if (!CanUseAsPopup)
            return;
        popupAnims.Hide();
    }

    /// <summary>Called when the player taps the message.</summary>
    public void NotificationClicked()
    {
        if (notificationAnim == null || !notificationAnim.show)
            return;
        HidePanel();
        if (BoardManager.Instance is not { } boards || !boards.CurrentBoardIs(Board.playMenu))
            return;
        SfxManager.PlayClick();
        boards.ShowBoard(Board.carSelect);
    }

    public void ButtonCollect() => HideNotification();

    public void ButtonUse()
    {
        if (currentUnlockedCarID != -1)
            NewCarCounterManager.Instance?.ChangeCar(currentUnlockedCarID, true);
        HideNotification();
    }

    private void HidePanel()
    {
        currentUnlockedCarID = -1;
        CancelCall(_hideLater);
        notificationAnim.OrNone()?.Hide();
    }
}
