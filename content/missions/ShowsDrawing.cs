namespace GameContent;

/// <summary>The pen goes along the example by itself until the player draws.</summary>
internal sealed class ShowsDrawing : Component
{
    /// <summary>Parts a second.</summary>
    private const float Speed = 2.6f;

    /// <summary>Parts for which it rests at the end.</summary>
    private const float Rest = 1.5f;

    public LineCreator lines = null!;

    /// <summary>From the start of the first part to the end of the last.</summary>
    public Vector2[] way = [];

    /// <summary>Parts that were there before he drew.</summary>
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
        var shows = parts <= begun && parts < way.Length - 1 && !PlayerInput.PointerHeld && !GameManager.inGameplay;
        if (!shows && _at == 0)
            return;
        _at = shows ? _at + Speed * Time.RealDelta : 0;
        if (_at > way.Length - 1 - parts + Rest)
            _at = 0;
        var ahead = Math.Min(parts + _at, way.Length - 1.001f);
        var from = (int)ahead;
        var moved = shows ? Vector2.Lerp(way[from], way[from + 1], ahead - from) - way[parts] : Vector2.Zero;
        for (var i = 0; i < _pictures.Length; i++)
            _pictures[i].LocalPosition = _places[i] + new Vector3(moved, 0);
    }
}
