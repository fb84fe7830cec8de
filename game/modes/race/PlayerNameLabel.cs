/*
 * Places a label over the player's or the opponent's vehicle and keeps its position number
 * current. OnFirstFrame fills in flag and name and subscribes to the race events, but only if
 * OpponentNames has an opponent ready; otherwise the label stays hidden. LevelStarted shows it,
 * FrameStep then moves it along with the vehicle, and LevelEnded starts the closing animation,
 * after which FrameStep disables the component. Enabled doubles as the sign that the label is in
 * use, which CarTypeChanged and LevelEnded check.
 */
using System.Globalization;
using Utils.Localizations;

namespace Game;

/// <summary>A label above a vehicle during the race: flag, name and position.</summary>
public sealed class PlayerNameLabel : Component
{
    public bool itsOpponent;
    public Transform? content;
    public Vector3 contentShift;
    public UiText[] labels = [];
    public UiText[] positionLabels = [];
    public Image[] flags = [];
    public AnimatedObject[] anims = [];

    private Canvas? canvas;
    private PlayerParamsClass playerParams = new();
    private CarType? carType;
    /// <summary>
    /// Position last written to the labels. It starts at -1 so that the first call of ShowPosition
    /// writes any position from 0 up.
    /// </summary>
    private int positionIndex = -1;
    private bool waitForDisable;
    /// <summary>
    /// True once OnFirstFrame has subscribed, so that OnDestroyed knows whether there is anything
    /// to undo.
    /// </summary>
    private bool isListening;

    protected override void OnFirstFrame()
    {
        canvas = Above<Canvas>();
        foreach (var anim in anims)
        {
            anim.showOnEnableDisable = true;
            anim.Object.SetActive(false);
        }
        Enabled = false;
        if (OpponentNames.Instance is not { IsOpponentReady: true } names)
            return;
        playerParams = itsOpponent
            ? names.opponentParams
            : new PlayerParamsClass { nick = LocalizeString.GetLocalize("you", "you"), flag = names.RegionFlag };
        foreach (var label in labels)
            label.Text = playerParams.nick;
        foreach (var flag in flags)
            flag.Sprite = playerParams.flag;
        ShowPosition();
        isListening = true;
        CarTypeController.LevelStartedEvent += LevelStarted;
        CarTypeController.LevelEndedEvent += LevelEnded;
        if (itsOpponent)
            CarTypeController.OpponentCarTypeChangedEvent += CarTypeChanged;
        else
            CarTypeController.CarTypeChangedEvent += CarTypeChanged;
    }

    protected override void OnDestroyed()
    {
        if (!isListening)
            return;
        CarTypeController.LevelStartedEvent -= LevelStarted;
        CarTypeController.LevelEndedEvent -= LevelEnded;
        // Just one of these two was subscribed, depending on itsOpponent. Removing a handler that
        // was not added does nothing, so no check is needed.
        CarTypeController.OpponentCarTypeChangedEvent -= CarTypeChanged;
        CarTypeController.CarTypeChangedEvent -= CarTypeChanged;
    }

    private void LevelStarted(CarType playerStartCar, CarType opponentStartCar, CarType?[] availableCars)
    {
        // For the player's own racer this is the first read of IsReady, after flag and name were
        // filled in, and the answer is then kept. If either is missing, the label stays hidden.
        if (!playerParams.IsReady)
            return;
        carType = itsOpponent ? opponentStartCar : playerStartCar;
        // Place the label before showing it, so that it does not first appear at its old place.
        Follow();
        foreach (var anim in anims)
            anim.Object.SetActive(true);
        Enabled = true;
    }

    private void CarTypeChanged(CarType car, bool itsPerfect, int perfectCount)
    {
        if (Enabled)
            carType = car;
    }

    private void LevelEnded(CarType playerStartCar, CarType opponentStartCar, bool isVictory, int currentLevel)
    {
        if (!Enabled)
            return;
        waitForDisable = true;
        foreach (var anim in anims)
            anim.EnableRewers();
    }

    protected override void FrameStep()
    {
        Follow();
        ShowPosition();
        // The label keeps following the vehicle until the last animation has stopped. If anims is
        // empty, the first frame after the end of the level disables it.
        if (waitForDisable && !Array.Exists(anims, static anim => anim.isAnimating))
            Enabled = false;
    }

    private void Follow()
    {
        if (carType == null || content == null || canvas == null || CameraFollow.Instance is not { } view || view.mainCamera == null)
            return;
        // Leave the label where it left the screen. A point behind the camera would appear mirrored on the screen.
        if (view.mainCamera.WorldToViewport(carType.WorldPosition).Z <= 0)
            return;
        content.LocalPosition = new Vector3(canvas.WorldToCanvas(carType.WorldPosition, view.mainCamera, canvas.Rect), 0) + contentShift;
    }

    private void ShowPosition()
    {
        var position = itsOpponent ? CarTypeController.OpponentPosition : CarTypeController.PlayerPosition;
        if (position == positionIndex)
            return;
        positionIndex = position;
        foreach (var label in positionLabels)
            label.Text = position.ToString(CultureInfo.InvariantCulture);
    }
}
