namespace GameContent;

/// <summary>Moves an object to and fro around its place: balloons in the wind, boats, people who jump.</summary>
internal sealed class Swaying : Component
{
    /// <summary>How far the object moves to each side, in metres.</summary>
    public Vector3 reach = new(0, 1, 0);

    /// <summary>How far the object turns to each side, in degrees.</summary>
    public Vector3 turn;

    /// <summary>Duration of one swing to and fro, in seconds.</summary>
    public float period = 6;

    /// <summary>Point of the swing at which the object starts, from 0 to 1.</summary>
    public float phase;

    /// <summary>Duration of a swing for each metre that the object moves to the side, in seconds.</summary>
    private const float SecondsPerMetre = 0.7f;

    private Vector3 _facing;

    /// <summary>The middle of the swing, relative to the parent object.</summary>
    public Vector3 Home { get; private set; }

    /// <summary>Moves the object left and right across the course. Objects that move equally far move in step.</summary>
    public void GoAcross(float distance)
    {
        reach = new Vector3(distance, 0, 0);
        period = distance * SecondsPerMetre;
    }

    protected override void OnFirstFrame()
    {
        Home = Transform.LocalPosition;
        _facing = Transform.LocalEuler;
    }

    private float SwingAt(double time) => MathF.Sin((float)((time / period + phase) % 1) * MathF.Tau);

    /// <summary>How far the object will have moved after the given time, in metres.</summary>
    public Vector3 MovementIn(float seconds) => reach * (SwingAt(Time.Now + seconds) - SwingAt(Time.Now));

    /// <param name="point">A place in the world.</param>
    /// <returns>The place relative to the object as it will be after the given time.</returns>
    public Vector3 ToLocalIn(float seconds, Vector3 point)
    {
        var facing = Maths.FromEuler(_facing + turn * SwingAt(Time.Now + seconds));
        return Vector3.Transform(point - Transform.Position - MovementIn(seconds), Quaternion.Inverse(facing)) / Transform.Scale;
    }

    protected override void FrameStep()
    {
        var swing = SwingAt(Time.Now);
        Transform.LocalPosition = Home + reach * swing;
        if (turn != Vector3.Zero)
            Transform.LocalEuler = _facing + turn * swing;
    }
}
