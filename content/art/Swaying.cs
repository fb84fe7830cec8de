namespace GameContent;

/// <summary>Goes to and fro about its place: balloons in the wind, boats, people who jump.</summary>
internal sealed class Swaying : Component
{
    public Vector3 way = new(0, 1, 0);

    /// <summary>Degrees to each side.</summary>
    public Vector3 turn;

    /// <summary>Seconds.</summary>
    public float period = 6;

    /// <summary>In periods.</summary>
    public float phase;

    /// <summary>Seconds for each metre to a side.</summary>
    private const float Pace = 0.7f;

    private Vector3 _home;
    private Vector3 _facing;

    /// <summary>Across a flight. All that goes as far does so in step.</summary>
    public void GoAcross(float reach) => (way, period) = (new Vector3(reach, 0, 0), reach * Pace);

    protected override void OnFirstFrame()
    {
        _home = Transform.LocalPosition;
        _facing = Transform.LocalEuler;
    }

    private float SwingAt(double time) => MathF.Sin((float)((time / period + phase) % 1) * MathF.Tau);

    /// <summary>Metres that it goes from here in so many seconds.</summary>
    public Vector3 WayIn(float seconds) => way * (SwingAt(Time.Now + seconds) - SwingAt(Time.Now));

    protected override void FrameStep()
    {
        var swing = SwingAt(Time.Now);
        Transform.LocalPosition = _home + way * swing;
        if (turn != Vector3.Zero)
            Transform.LocalEuler = _facing + turn * swing;
    }
}
