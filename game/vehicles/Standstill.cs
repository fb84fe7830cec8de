namespace Game;

/// <summary>Tells whether something has kept to one place for so long that a player takes it for still.</summary>
internal sealed class Standstill
{
    /// <summary>Metres around the place. Less than this is swaying.</summary>
    private const float Sway = 0.7f;

    /// <summary>Seconds of the player's time: slow motion makes no wait longer.</summary>
    private const float Long = 1.5f;

    private Vector3 _place;
    private float _since;

    public bool IsLong => _since > Long;

    /// <summary>Each frame. A paused game stands still for another reason.</summary>
    public void Watch(Vector3 place)
    {
        if (Vector3.DistanceSquared(place, _place) > Sway * Sway)
            (_place, _since) = (place, 0);
        else if (Time.Delta > 0)
            _since += Time.RealDelta;
    }
}
