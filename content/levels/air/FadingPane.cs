namespace GameContent;

/// <summary>Fades the light inside a ring before the camera flies through it. Otherwise the light would cover the whole frame.</summary>
internal sealed class FadingPane : Component
{
    /// <summary>Distance to the camera below which the light is invisible, in metres.</summary>
    private const float HiddenDistance = 16;

    /// <summary>The light has its full strength if the camera is at least this far away, in metres.</summary>
    private const float FullDistance = 45;

    public MeshRenderer pane = null!;

    /// <summary>
    /// Factor for the distances from the camera at which the light fades. Above 1 for things that are larger than a ring.
    /// </summary>
    public float reach = 1;

    private Material _paint = null!;
    private Color _color;

    /// <summary>How bright the light inside a ring is if the ring hangs at the given place, from 0 to 1.</summary>
    public static float Seen(Vector3 place, float reach = 1) =>
        Camera.Main is { } camera
            ? Maths.Clamp01(
                (Vector3.Distance(camera.Transform.Position, place) / reach - HiddenDistance) / (FullDistance - HiddenDistance)
            )
            : 1;

    protected override void OnCreated()
    {
        _paint = pane.Material!;
        _color = _paint.Color;
    }

    protected override void FrameStep() => _paint.Color = _color.WithAlpha(_color.A * Seen(Transform.Position, reach));
}
