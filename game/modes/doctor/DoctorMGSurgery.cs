namespace Game;

/// <summary>The mini-game in which foreign objects are taken out of the patient, one after another, and put on a tray.</summary>
public sealed class DoctorMGSurgery : MiniGameBase
{
    private const float MarkSize = 2;

    public List<AnimatedObject> animatonsOnEndAction = [];
    public AudioClipPlayer? takeThingsAudio;

    /// <summary>Time after the first target is marked until the player can begin to treat it, in seconds.</summary>
    public float defDelay = 0.2f;

    /// <summary>Sorting layer of the tool. Picked-up objects are drawn directly behind the tool.</summary>
    public int toolDefaultSortingLayer = 22;

    // Corners of the tray.
    public Transform minPosStuff = null!;
    public Transform maxPosStuff = null!;

    public Transform? moveOnWinTran;
    public Vector3 moveOnWinOffset;

    /// <summary>The target that the player is working on. Null after one target is done, until the next one appears.</summary>
    public DoctorMiniGameTarget? lastTarget { get; private set; }

    /// <summary>Whether the game waits because an object is being carried away.</summary>
    public bool blockUpdate { get; private set; }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        foreach (var item in allMiniGameTargets)
            item.target.Object.SetActive(false);
    }

    public override void MiniGameWin()
    {
        if (!isEndGame && moveOnWinTran != null)
            MoveTo(moveOnWinTran, moveOnWinTran.Position + moveOnWinOffset, 2);
        base.MiniGameWin();
    }

    public void MoveTo(Transform moved, Vector3 end, float duration) => StartRoutine(EasedMove.To(moved, end, duration));

    protected override void FrameStep()
    {
        if (blockUpdate || isEndGame || !miniGameStarded)
            return;
        base.FrameStep();
        if (lastTarget == null)
        {
            MarkNext();
        }
        else
        {
            defDelay -= Time.Delta;
            if (defDelay > 0)
                return;
            Work(lastTarget);
        }
        if (lastTarget != null)
            Progress = lastTarget.progress;
        ShowRing(lastTarget != null ? Progress : 0);
    }

    private void MarkNext()
    {
        lastTarget = allMiniGameTargets.Find(static item => !item.done);
        if (lastTarget == null)
            return;
        lastTarget.Object.SetActive(true);
        lastTarget.target.Object.SetActive(true);
    }

    private void Work(DoctorMiniGameTarget item)
    {
        var mark = item.target.Position;
        var isReached = Flat.Distance(mark, tool.Transform.Position) < MarkSize;
        if (isReached)
        {
            allowTimeFlow = true;
            item.progress = Maths.Clamp01(item.progress + Time.Delta / currActionTime);
        }
        if (toolProgressBar != null)
        {
            toolProgressBar.Object.SetActive(isReached);
            if (isReached)
                toolProgressBar.Transform.Position = mark with { Z = toolProgressBar.Transform.Position.Z };
        }
        if (item.progress >= 1 && !item.done)
            Take(item);
    }

    private void Take(DoctorMiniGameTarget item)
    {
        ElementDone(item.Transform.Position);
        blockUpdate = true;
        item.movableSprite.OrNone()?.SortingOrder = toolDefaultSortingLayer - 1;
        item.PlayFinishAnimations();
        StartRoutine(CarryOff(item.movableElement));
        item.target.Object.SetActive(false);
        lastTarget = null;
        takeThingsAudio.OrNone()?.PlayRandom();
        OnDoneEvent.Raise();
        Vibration.PlayMediumVibe(false);
        foreach (var tween in animatonsOnEndAction)
            tween.Enable();
    }

    private IEnumerator CarryOff(Transform item)
    {
        yield return Wait.Seconds(0.2);
        tool.Transform.SetParent(item);
        var low = minPosStuff.Position;
        var high = maxPosStuff.Position;
        MoveTo(item, new Vector3(Chance.Range(low.X, high.X), Chance.Range(low.Y, high.Y), item.Position.Z), 0.35f);
        yield return Wait.Seconds(0.4);
        tool.Transform.SetParent(Transform);
        blockUpdate = false;
    }
}
