namespace GameContent;

/// <summary>The light in a ring fades before the eye comes through it, or it would lie over the whole picture.</summary>
internal sealed class ClearPane : Component
{
    // Metres before the eye.
    private const float Gone = 16;
    private const float Whole = 45;

    public MeshRenderer pane = null!;

    /// <summary>Times as far: for what is larger than a ring.</summary>
    public float reach = 1;

    private Material _paint = null!;
    private Color _color;

    /// <returns>How much of a pane there is left.</returns>
    public static float Seen(Vector3 place, float reach = 1) =>
        Camera.Main is { } eye ? Maths.Clamp01((Vector3.Distance(eye.Transform.Position, place) / reach - Gone) / (Whole - Gone)) : 1;

    protected override void OnCreated() => (_paint, _color) = (pane.Material!, pane.Material!.Color);

    protected override void FrameStep() => _paint.Color = _color.WithAlpha(_color.A * Seen(Transform.Position, reach));
}
