namespace GameContent;

/// <summary>Whether the player has learned to steer, in so many runs.</summary>
internal sealed class SteeringLesson(string key, int times, float begin)
{
    /// <summary>Seconds. Whoever has not followed by then would rather see the run.</summary>
    private const float Longest = 2.2f;

    /// <summary>
    /// Seconds in which it is read: who has had so much of it has had the lesson, also where the slope or the flight ends before
    /// it.
    /// </summary>
    private const float Read = 1;

    private readonly PrefsValue _learned = new(key, 0);
    private float _passed;
    private float _shown;
    private bool _isOver;
    private bool _isCounted;

    /// <summary>Asked in each frame in which the vehicle can be steered: whether the player is to be shown how.</summary>
    /// <param name="steers">Nobody is told what he does already.</param>
    public bool Goes(bool steers)
    {
        _passed += Time.Delta;
        if (_isOver || _passed <= begin || (!_isCounted && _learned.ValueInt >= times) || !PlayerInput.AnyHeld)
            return false;
        if (!steers)
            _shown += Time.Delta;
        _isOver = steers || _shown >= Longest;
        if (!_isCounted && (steers || _shown >= Read))
        {
            _isCounted = true;
            _learned.ValueInt++;
        }
        return !_isOver;
    }
}
