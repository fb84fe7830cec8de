/*
 * Reacts to each board change that BoardManager reports. A board that matches the list leads to
 * DoEnable, others to DoDisable, at once or after disableDelay, and WindDown then applies the
 * chosen ways of finishing to each animation. isEnabledState lets repeated calls for the same
 * state pass without effect, so moving between two matching boards does not restart anything.
 */
namespace Game;

/// <summary>Plays animations while certain screens of the game are shown. On other screens, the animations finish and stop.</summary>
public sealed class AnimatedObjectStateEnabler : Component
{
    /// <summary>
    /// Smallest value that counts as set: a delay, speed or factor below it, including 0, is
    /// ignored.
    /// </summary>
    private const float Min = 0.0001f;

    public bool runAtAwake;

    /// <summary>Plays the animations only once, and then no longer reacts to changes of the screen.</summary>
    public bool playOnlyOnce;

    public bool reverseEnableListBoardAction;
    public List<Board> enableOnBoards = [];
    public AnimatedObject[] anims = [];
    public float disableDelay;
    public bool disableLoop;

    /// <summary>Speed of the animations while they finish, or negative to keep the current speed.</summary>
    public float endAnimSpeedValue = -1;

    /// <summary>Factor of the animations' speed while they finish, or negative for no change.</summary>
    public float endAnimSpeedMultiplier = -1;
    public bool useReverseAnimations;
    public bool disableAnim;
    public bool setToStartPos;
    public bool setToEndPos;
    public bool disableObjectsBehindPlayer;
    public DisableObjectBehindPlayer[] objectsBehindPlayer = [];

    /// <summary>
    /// Null until the first switch, so a first DoDisable also winds the animations down.
    /// </summary>
    private bool? isEnabledState;

    protected override void OnCreated()
    {
        if (anims.Length == 0)
            anims = [.. AllBelow<AnimatedObject>()];
        if (disableObjectsBehindPlayer && objectsBehindPlayer.Length == 0)
            objectsBehindPlayer = [.. AllBelow<DisableObjectBehindPlayer>()];
        if (BoardManager.Instance is not { } boards)
            return;
        boards.OnBoardShow += HandleBoardShow;
        if (runAtAwake)
            HandleBoardShow(boards.currentBoard);
    }

    protected override void OnDestroyed() => StopListening();

    private void StopListening()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= HandleBoardShow;
    }

    private void HandleBoardShow(Board board)
    {
        // The flag inverts the list: a listed board gives true != true, so it disables.
        if (enableOnBoards.Contains(board) != reverseEnableListBoardAction)
            DoEnable();
        else
            DoDisable(disableDelay);
    }

    public void DoEnable()
    {
        if (isEnabledState == true)
            return;
        isEnabledState = true;
        foreach (var animation in anims)
        {
            animation.Enable();
            animation.Object.SetActive(true);
        }
    }

    public void DoDisable() => DoDisable(0);

    public void DoDisable(float delay)
    {
        if (playOnlyOnce)
            StopListening();
        // Leaves at most one stop waiting; a new call restarts the delay. The delayed call has no
        // argument, so it arrives with delay 0 and passes the check below.
        CancelCall(DoDisable);
        if (delay >= Min)
        {
            CallLater(DoDisable, delay);
            return;
        }
        if (isEnabledState == false)
            return;
        isEnabledState = false;
        foreach (var animation in anims)
            WindDown(animation);
        if (!disableObjectsBehindPlayer)
            return;
        foreach (var passed in objectsBehindPlayer)
            passed.CheckObject();
    }

    /// <summary>
    /// The order matters: the fixed speed is set before the factor, so 2 and 0.5 give 1, and later
    /// steps override earlier ones, so the end pose wins if both poses are chosen.
    /// </summary>
    private void WindDown(AnimatedObject animation)
    {
        if (disableLoop)
            animation.DisableLoop();
        if (endAnimSpeedValue >= Min)
            animation.Speed = endAnimSpeedValue;
        if (endAnimSpeedMultiplier >= Min)
            animation.Speed *= endAnimSpeedMultiplier;
        if (useReverseAnimations)
            animation.EnableRewers();
        if (disableAnim)
            animation.Disable();
        if (setToStartPos)
            animation.SetStartPosition();
        if (setToEndPos)
            animation.SetEndPosition();
    }
}
