namespace GameContent;

/// <summary>
/// Makes a picture or text fainter while the game selects the vehicles of a track at random. Vehicles flash by on the buttons during
/// that time, and none of them counts yet.
/// </summary>
internal sealed class FaintWhileDrawn : Component
{
    public Graphic shown = null!;

    /// <summary>Opacity while the game selects the vehicles.</summary>
    public float alphaWhileDrawing;

    protected override void FrameStep() =>
        shown.Color = shown.Color.WithAlpha(ChunkPicker.Instance is { IsDrawing: true } ? alphaWhileDrawing : 1);
}
