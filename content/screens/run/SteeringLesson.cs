namespace GameContent;

/// <summary>Whether the player has learned to steer, in so many runs.</summary>
internal sealed class SteeringLesson(string key, int times, float begin)
{
    /// <summary>Pixels in a run that nobody moves by accident.</summary>
    private const float Steered = 120;

    /// <summary>Seconds. Whoever has not followed by then would rather see the run, and has had the lesson.</summary>
    private const float Longest = 2.4f;

    private readonly PrefsValue _learned = new(key, 0);
    private float _moved;
    private float _passed;
    private float _shown;

    /// <summary>Asked in each frame in which the vehicle can be steered: whether the player is to be shown how.</summary>
    /// <param name="drag">Pixels.</param>
    /// <param name="isWhole">Since the finger went down, not since the last frame.</param>
    public bool Goes(float drag, bool isWhole)
    {
        _passed += Time.Delta;
        if (_passed <= begin || _learned.ValueInt >= times || _moved >= Steered || !PlayerInput.AnyHeld)
            return false;
        _moved = isWhole ? Math.Max(_moved, Math.Abs(drag)) : _moved + Math.Abs(drag);
        if (_moved >= Steered)
            _learned.ValueInt++;
        var goes = _moved < Steered && _shown < Longest;
        if (goes && (_shown += Time.Delta) >= Longest)
            _learned.ValueInt++;
        return goes;
    }
}
