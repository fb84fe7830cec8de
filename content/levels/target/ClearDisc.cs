namespace GameContent;

/// <summary>
/// Keeps the target's disc visible behind coins, rings and gates. A slightly transparent copy stands just ahead of the vehicle
/// and covers the disc exactly, so that whatever is between the two looks faint until the vehicle comes near.
/// </summary>
internal sealed class ClearDisc : Component
{
    /// <summary>Distance of the copy ahead of the vehicle, in metres. Things closer than this look normal.</summary>
    private const float DistanceAhead = 10;

    /// <summary>Opacity of the copy.</summary>
    private const float Opacity = 0.8f;

    // Distances from the camera to the target, in metres, at which the copy is gone and fully visible. From close up hardly
    // anything hides the target, and its real tiles should show.
    private const float GoneWithin = 45;
    private const float FullBeyond = 70;

    /// <summary>The target's own disc.</summary>
    public Transform disc = null!;

    public MeshRenderer glass = null!;

    private Material _paint = null!;

    protected override void OnCreated() => (_paint, glass.Enabled) = (glass.Material!, false);

    /// <param name="eye">The camera's position in this frame.</param>
    /// <param name="vehicle">Null while no vehicle is on its way to the target.</param>
    public void Show(Vector3 eye, Transform? vehicle)
    {
        var far = Vector3.Distance(eye, disc.ToWorld(new Vector3(0, Bullseye.Middle, 0)));
        glass.Enabled = vehicle != null && far > GoneWithin;
        if (!glass.Enabled)
            return;
        var part = (Vector3.Distance(eye, vehicle!.Position) + DistanceAhead) / far;
        var place = glass.Transform;
        (place.Position, place.Rotation, place.LocalScale) = (Vector3.Lerp(eye, disc.Position, part), disc.Rotation, disc.Scale * part);
        _paint.Color = Color.White.WithAlpha(Opacity * Maths.Clamp01((far - GoneWithin) / (FullBeyond - GoneWithin)));
    }
}
