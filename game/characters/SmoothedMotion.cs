namespace Game;

/// <summary>Measures from frame to frame how fast an object moves and turns, and smooths the values.</summary>
internal sealed class SmoothedMotion
{
    private const float Share = 0.66f;

    private Vector3 _position;
    private Vector3 _euler;

    public Vector3 Velocity { get; private set; }

    /// <summary>Velocity along the object's own right, up and forward axes.</summary>
    public Vector3 LocalVelocity { get; private set; }

    /// <summary>Turn rate in degrees per second. It is wrong for a moment when an angle passes from 360 to 0 degrees.</summary>
    public Vector3 AngularVelocity { get; private set; }

    public void Begin(Transform of) => (_position, _euler) = (of.Position, of.LocalEuler);

    public void Measure(Transform of, float delta, bool backwards = false)
    {
        if (delta <= 0)
            return;
        Velocity += ((of.Position - _position) / delta - Velocity) * Share;
        _position = of.Position;
        var local = of.DirectionToLocal(Velocity);
        if (backwards)
            local *= new Vector3(-1, 1, -1);
        LocalVelocity += (local - LocalVelocity) * Share;
        var euler = of.LocalEuler;
        AngularVelocity += ((euler - _euler) / delta - AngularVelocity) * Share;
        _euler = euler;
    }
}
