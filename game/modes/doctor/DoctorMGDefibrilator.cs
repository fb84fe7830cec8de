namespace Game;

/// <summary>The mini-game in which a heart is restarted with a defibrillator.</summary>
public sealed class DoctorMGDefibrilator : ElectrodeGame
{
    private const int MaxBeats = 7;

    private static readonly Vector3 InView = new(0, -11.3f, 22.91998f);

    /// <summary>The defibrillator, hidden until the game starts.</summary>
    public Transform defibrilator = null!;

    /// <summary>Number of heartbeats played since the patient was saved.</summary>
    public float aliveAudioCounter { get; private set; }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        SwitchOn();
    }

    public override void StartMiniGame()
    {
        base.StartMiniGame();
        LocalMoveTo(defibrilator, InView, 1, 1);
    }

    public void LocalMoveTo(Transform moved, Vector3 end, float duration, float delay) =>
        StartRoutine(EasedMove.LocallyTo(moved, end, duration, delay));

    private protected override void HearHeart()
    {
        if (aliveAudioCounter < MaxBeats)
            base.HearHeart();
        aliveAudioCounter++;
    }

    protected override void FrameStep()
    {
        Defibrillator();
        if (!miniGameStarded || isEndGame)
            return;
        base.FrameStep();
        lastTarget.OrNone()?.TargetIsActive();
        if (!WorkWithElectrode())
            return;
        PlaceRing();
        ShowRing(lastTarget.OrNone()?.progress ?? 0);
    }
}
