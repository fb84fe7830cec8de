namespace GameContent;

/// <summary>
/// While the vehicles of a track are drawn, any of them flash by: faint, as none is meant yet, and nothing calls them those of
/// the track.
/// </summary>
internal sealed class OnceDrawn : Component
{
    public Graphic shown = null!;

    /// <summary>Of its colour, until then.</summary>
    public float before;

    protected override void FrameStep() =>
        shown.Color = shown.Color.WithAlpha(ChunkPicker.Instance is { IsDrawing: true } ? before : 1);
}
