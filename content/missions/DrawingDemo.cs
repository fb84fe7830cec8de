namespace GameContent;

/// <summary>Shows how to draw a ramp: a pen moves along an example drawing until the player starts to draw.</summary>
internal sealed class DrawingDemo : Component
{
    /// <summary>Speed of the pen, in line segments of the drawing per second.</summary>
    private const float Speed = 2.6f;

    /// <summary>Pause at the end of the drawing. It is as long as the pen needs to draw this many line segments.</summary>
    private const float Rest = 1.5f;

    public LineCreator lines = null!;

    /// <summary>Points of the example drawing, from the start of its first line segment to the end of the last one.</summary>
    public Vector2[] path = [];

    /// <summary>Number of line segments of the example drawing that are already drawn before the player begins.</summary>
    public int begun;

    private Transform[] _pictures = [];
    private Vector3[] _places = [];
    private float _at;

    protected override void OnFirstFrame()
    {
        _pictures = [.. Transform.Children];
        _places = [.. _pictures.Select(static picture => picture.LocalPosition)];
    }

    protected override void FrameStep()
    {
        var parts = lines.Parts;
        var shows = parts <= begun && parts < path.Length - 1 && !PlayerInput.PointerHeld && !GameManager.inGameplay;
        if (!shows && _at == 0)
            return;
        _at = shows ? _at + Speed * Time.RealDelta : 0;
        if (_at > path.Length - 1 - parts + Rest)
            _at = 0;
        var ahead = Math.Min(parts + _at, path.Length - 1.001f);
        var from = (int)ahead;
        var moved = shows ? Vector2.Lerp(path[from], path[from + 1], ahead - from) - path[parts] : Vector2.Zero;
        for (var i = 0; i < _pictures.Length; i++)
            _pictures[i].LocalPosition = _places[i] + new Vector3(moved, 0);
    }
}
