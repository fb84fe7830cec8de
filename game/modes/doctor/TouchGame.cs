/*
 * Each frame the base class moves the tool first, because TouchedTargets then measures from its
 * new position: it drops lost targets, adds reached ones and advances the work on those it holds.
 * Derived types react to new targets in Reached and display the progress in ShowWork.
 */
namespace Game;

/// <summary>Mini-games in which the player holds the tool over each target until the target is finished.</summary>
public abstract class TouchGame : MiniGameBase
{
    private readonly TouchedTargets _touched = new();

    public List<DoctorMiniGameTarget> currTargets => _touched.Current;

    public DoctorMiniGameTarget? lastTarget => _touched.Last;

    public float dist => _touched.Nearest;

    public float newDist => _touched.Distance;

    protected override void FrameStep()
    {
        if (!miniGameStarded)
            return;
        base.FrameStep();
        _touched.Drop(this);
        if (!isDuring)
            return;
        // Reach appends to this list, so the old count is the index of the first new target. With
        // 2 held and 1 reached, the loop visits only index 2.
        var before = currTargets.Count;
        if (_touched.Reach(this))
            for (var i = before; i < currTargets.Count; i++)
                Reached(currTargets[i]);
        // Reaching a target sets allowTimeFlow, so work begins in the same frame. isDuring stays
        // true briefly after the game ends, hence the second check.
        if (!allowTimeFlow || isEndGame)
            return;
        _touched.Work(this);
        ShowWork();
    }

    private protected virtual void Reached(DoctorMiniGameTarget target)
    {
    }

    private protected abstract void ShowWork();

    public void GetGameTargets() => allMiniGameTargets = AllBelow<DoctorMiniGameTarget>(inactive: true);

    public void DisableTargets()
    {
        GetGameTargets();
        HideMask();
    }

    public void ShowMask() => SetMask(true);

    public void HideMask() => SetMask(false);

    private void SetMask(bool shown)
    {
        foreach (var target in allMiniGameTargets)
            target.objectsToEnable.SetActive(shown);
    }

    /// <summary>Either shows the markers of all targets or hides them all, at random.</summary>
    public void ToggleMarker()
    {
        var shown = Chance.Value < 0.5f;
        foreach (var target in allMiniGameTargets)
            target.marker.OrNone()?.SetActive(shown);
    }
}
