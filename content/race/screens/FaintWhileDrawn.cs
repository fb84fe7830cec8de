namespace GameContent;

/// <summary>
/// Makes a picture or text fainter while the vehicles of a track are being drawn. Random vehicles flash by meanwhile, and none
/// of them counts yet.
/// </summary>
internal sealed class FaintWhileDrawn : Component
{
    public Graphic shown = null!;

    /// <summary>Opacity while the vehicles are being drawn.</summary>
    public float alphaWhileDrawing;

    protected override void FrameStep() =>
        shown.Color = shown.Color.WithAlpha(ChunkPicker.Instance is { IsDrawing: true } ? alphaWhileDrawing : 1);
}
