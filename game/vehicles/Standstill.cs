namespace Game;

/// <summary>Detects whether an object has stayed in one place long enough to look stationary to the player.</summary>
internal sealed class Standstill
{
    /// <summary>An object that moves less than this many metres is only swaying, and counts as stationary.</summary>
    private const float Sway = 0.7f;

    /// <summary>Time after which an object counts as stationary, in seconds of real time.</summary>
    private const float Long = 1.5f;

    private Vector3 _place;
    private float _farthest;
    private float _since, _sinceInGame;

    /// <summary>
    /// Whether the object has been stationary for long enough. In slow motion, even a flying object moves only a little. So the less game
    /// time has passed, the less an object may have moved to count as stationary.
    /// </summary>
    public bool IsLong => _since > Long && _farthest < Sway * Math.Min(_sinceInGame * _sinceInGame, 1);

    /// <summary>Call this in every frame. A paused game does not count as still.</summary>
    public void Watch(Vector3 place)
    {
        _farthest = Math.Max(_farthest, Vector3.Distance(place, _place));
        if (_farthest > Sway)
        {
            _place = place;
            _farthest = 0;
            _since = 0;
            _sinceInGame = 0;
        }
        else if (Time.Delta > 0)
        {
            _since = _since + Time.RealDelta;
            _sinceInGame = _sinceInGame + Time.Delta;
        }
    }
}
