namespace Game;

/// <summary>A mini-game of either kind: a tool is held over targets, or electrodes are dragged to them.</summary>
public sealed class DoctorMiniGame : ElectrodeGame
{
    /// <summary>The ring shows the progress of a target's whole group.</summary>
    public bool USE_neighbor_progress;

    /// <summary>Shown while the finger is down. Not used with electrodes.</summary>
    public List<SceneObject> enableOnTouch = [];

    public bool shuffleTargetsOrder;
    public bool isDefibrillator;

    private readonly TouchedTargets _touched = new();

    public DoctorMiniGame() => defDelay = 0.2f;

    /// <summary>The targets that are currently worked on.</summary>
    public List<DoctorMiniGameTarget> currTargets => _touched.Current;

    public float dist => _touched.Nearest;

    public float newDist => _touched.Distance;

    protected override void OnFirstFrame()
    {
        // Registers this mini-game as the current one, so that the button that starts the current game finds it.
        Instance = this;
        if (toolProgressBar != null && toolProgressBar.SharedMaterial is { } ring)
            ring.Color = Color.White;
        ShowRing(0);
        camera.Enabled = true;
        if (shuffleTargetsOrder)
            allMiniGameTargets = [.. allMiniGameTargets.OrderBy(static _ => Chance.Value)];
        if (!isDefibrillator)
            return;
        SwitchOn();
        isDuring = true;
        miniGameStarded = true;
    }

    protected override void FrameStep()
    {
        Defibrillator();
        if (!miniGameStarded)
            return;
        base.FrameStep();
        // If the patient is lost, the electrodes no longer have any effect.
        if (isDefibrillator ? !isLose && WorkWithElectrode() : Touch())
            ShowWork();
    }

    private bool Touch()
    {
        _touched.Drop(this);
        if (!isDuring)
            return false;
        if (_touched.Reach(this))
            lastTarget = _touched.Last;
        enableOnTouch.SetActive(PlayerInput.PointerHeld);
        if (!allowTimeFlow || isEndGame)
            return false;
        _touched.Work(this);
        return true;
    }

    private protected override void Taken(DoctorMiniGameTarget electrode) => currTargets.Add(electrode);

    private protected override void Fired() => currTargets.Clear();

    private void ShowWork()
    {
        if (!USE_neighbor_progress)
        {
            if (isDefibrillator)
                PlaceRing();
            ShowRing(CalculateProgress(currTargets));
        }
        else if (lastTarget != null)
        {
            ShowRing(CalculateProgress(lastTarget.neigborTargets));
        }
    }
}
