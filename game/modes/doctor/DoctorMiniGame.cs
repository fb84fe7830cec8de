namespace Game;

/// <summary>Either of the two: a tool is held over targets, or electrodes are dragged to them.</summary>
public sealed class DoctorMiniGame : ElectrodeGame
{
    /// <summary>The ring shows the whole group of a target.</summary>
    public bool USE_neighbor_progress;

    /// <summary>Shown while the finger is down; not with electrodes.</summary>
    public List<SceneObject> enableOnTouch = [];

    public bool shuffleTargetsOrder;
    public bool isDefibrillator;

    private readonly TouchedTargets _touched = new();

    public DoctorMiniGame() => defDelay = 0.2f;

    /// <summary>The targets that are worked on.</summary>
    public List<DoctorMiniGameTarget> currTargets => _touched.Current;

    public float dist => _touched.Nearest;

    public float newDist => _touched.Distance;

    protected override void OnFirstFrame()
    {
        // Whoever starts the current game has to find this one as well.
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
        // A lost patient stays lost, whatever the electrodes touch.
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
