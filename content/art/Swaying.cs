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

    private Vector3 _home;
    private Vector3 _facing;

    protected override void OnFirstFrame()
    {
        _home = Transform.LocalPosition;
        _facing = Transform.LocalEuler;
    }

    protected override void FrameStep()
    {
        var swing = MathF.Sin((float)((Time.Now / period + phase) % 1) * MathF.Tau);
        Transform.LocalPosition = _home + way * swing;
        if (turn != Vector3.Zero)
            Transform.LocalEuler = _facing + turn * swing;
    }
}
