namespace Game;

/// <summary>Tells whether something has kept to one place for so long that a player takes it for still.</summary>
internal sealed class Standstill
{
    /// <summary>Metres around the place. Less than this is swaying.</summary>
    private const float Sway = 0.7f;

    /// <summary>Seconds of the player's time.</summary>
    private const float Long = 1.5f;

    private Vector3 _place;
    private float _farthest;
    private float _since, _sinceInGame;

    /// <summary>
    /// Slow motion leaves little way to what flies or slides. Even at the top of its leap a thing falls farther than that share of the
    /// swaying, which grows with the square of the game's time as a fall does.
    /// </summary>
    public bool IsLong => _since > Long && _farthest < Sway * Math.Min(_sinceInGame * _sinceInGame, 1);

    /// <summary>Each frame. A paused game stands still for another reason.</summary>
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
