namespace Game;

/// <summary>
/// A mini-game in which the player treats a patient, either by holding a tool over targets or by dragging electrodes to them.
/// </summary>
public sealed class DoctorMiniGame : ElectrodeGame
{
    /// <summary>Makes the progress ring show the progress of a whole group of targets instead of a single one.</summary>
    public bool USE_neighbor_progress;

    /// <summary>Objects that are visible while the player touches the screen. Not used in the game with electrodes.</summary>
    public List<SceneObject> enableOnTouch = [];

    public bool shuffleTargetsOrder;
    public bool isDefibrillator;

    private readonly TouchedTargets _touched = new();

    public DoctorMiniGame() => defDelay = 0.2f;

    /// <summary>The targets that the player is currently treating.</summary>
    public List<DoctorMiniGameTarget> currTargets => _touched.Current;

    public float dist => _touched.Nearest;

    public float newDist => _touched.Distance;

    protected override void OnFirstFrame()
    {
        // Make this the current mini-game, so that the start button on the menu finds it.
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
        // Once the patient is lost, electrodes have no effect any more.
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
