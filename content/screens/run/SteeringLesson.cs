namespace GameContent;

/// <summary>Keeps track of whether the player has learned to steer, over several runs.</summary>
internal sealed class SteeringLesson(string key, int times, float begin)
{
    /// <summary>
    /// Longest time for which the lesson is shown, in seconds. A player who hasn't steered by then probably wants to watch the run.
    /// </summary>
    private const float MaxTime = 2.2f;

    /// <summary>
    /// A lesson that was visible for this long, in seconds, counts as shown, even if the slope or the flight ends before the lesson does.
    /// </summary>
    private const float ReadingTime = 1;

    private readonly PrefsValue _learned = new(key, 0);
    private float _passed;
    private float _shown;
    private bool _isOver;
    private bool _isCounted;

    /// <summary>
    /// Whether to show the player how to steer. Must be called in each frame in which the vehicle can be steered.
    /// </summary>
    /// <param name="steers">Whether the player is steering already.</param>
    public bool IsNeeded(bool steers)
    {
        _passed += Time.Delta;
        if (_isOver || _passed <= begin || (!_isCounted && _learned.ValueInt >= times) || !PlayerInput.AnyHeld)
            return false;
        if (!steers)
            _shown += Time.Delta;
        _isOver = steers || _shown >= MaxTime;
        if (!_isCounted && (steers || _shown >= ReadingTime))
        {
            _isCounted = true;
            _learned.ValueInt++;
        }
        return !_isOver;
    }
}
