namespace Game;

/// <summary>Moves the repeating picture of an image.</summary>
public sealed class TilingRawImage : Component
{
    /// <summary>Speed of the movement: how many widths and heights of the repeated picture pass per second.</summary>
    public Vector2 tilingSpeed = Vector2.One;

    public RawImage?[] additionalImages = [];

    private RawImage? _image;
    private Rect _tiles;

    protected override void OnFirstFrame()
    {
        _image = Get<RawImage>();
        if (_image != null)
            _tiles = _image.UvRect;
    }

    protected override void FrameStep()
    {
        _tiles = _tiles with
        {
            X = (_tiles.X + Time.Delta * tilingSpeed.X) % 1,
            Y = (_tiles.Y + Time.Delta * tilingSpeed.Y) % 1,
        };
        _image.OrNone()?.UvRect = _tiles;
        foreach (var image in additionalImages)
            image.OrNone()?.UvRect = _tiles;
    }
}
