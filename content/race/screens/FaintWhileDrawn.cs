namespace GameContent;

/// <summary>
/// Makes a picture or text fainter while the game selects the vehicles for a track at random. During that time, the buttons quickly show
/// one vehicle after another.
/// </summary>
internal sealed class FaintWhileDrawn : Component
{
    public Graphic shown = null!;

    /// <summary>Opacity while the game selects the vehicles.</summary>
    public float alphaWhileDrawing;

    protected override void FrameStep() =>
        shown.Color = shown.Color.WithAlpha(ChunkPicker.Instance is { IsDrawing: true } ? alphaWhileDrawing : 1);
}
