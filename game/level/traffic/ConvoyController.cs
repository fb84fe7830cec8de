namespace Tanks;

/// <summary>Brings a column of vehicles into the scene, one after another.</summary>
public sealed class ConvoyController : Component
{
    public List<ClipPlayer?> animations = [];

    /// <summary>Seconds from one vehicle to the next.</summary>
    public float delay = 1.5f;
    public bool startManually;

    protected override void OnFirstFrame()
    {
        if (!startManually)
            StartSequence();
    }

    public void StartSequence() => StartRoutine(ShowAll());

    private IEnumerator ShowAll()
    {
        foreach (var vehicle in animations)
        {
            vehicle.OrNone()?.Object.SetActive(true);
            yield return Wait.Seconds(delay);
        }
    }
}
