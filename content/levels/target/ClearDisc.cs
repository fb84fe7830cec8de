namespace GameContent;

/// <summary>
/// Keeps the target's disc visible behind coins, rings and gates. A slightly transparent copy of the disc is drawn just ahead of the
/// vehicle. Seen from the camera, it covers the real disc exactly, so that everything between the two looks faint until the vehicle comes
/// near.
/// </summary>
internal sealed class ClearDisc : Component
{
    /// <summary>
    /// Distance from the vehicle to the transparent copy of the disc ahead of it, in metres. Things between the vehicle and the copy look
    /// normal.
    /// </summary>
    private const float DistanceAhead = 10;

    /// <summary>Opacity of the copy of the disc that is drawn in front of coins and rings.</summary>
    private const float Opacity = 0.8f;

    /// <summary>
    /// Within this distance of the target, the copy of its disc is invisible, in metres. There, hardly anything hides the target, and
    /// players should see its real tiles.
    /// </summary>
    private const float GoneWithin = 45;

    /// <summary>Beyond this distance from the target, the copy of its disc is fully visible, in metres.</summary>
    private const float FullBeyond = 70;

    /// <summary>The target's own disc.</summary>
    public Transform disc = null!;

    public MeshRenderer glass = null!;

    private Material _paint = null!;

    protected override void OnCreated()
    {
        _paint = glass.Material!;
        glass.Enabled = false;
    }

    /// <param name="cameraPlace">The camera's position in this frame.</param>
    /// <param name="vehicle">Null while no vehicle is on its way to the target.</param>
    public void Show(Vector3 cameraPlace, Transform? vehicle)
    {
        var far = Vector3.Distance(cameraPlace, disc.ToWorld(new Vector3(0, Bullseye.Middle, 0)));
        glass.Enabled = vehicle != null && far > GoneWithin;
        if (!glass.Enabled)
            return;
        var part = (Vector3.Distance(cameraPlace, vehicle!.Position) + DistanceAhead) / far;
        var place = glass.Transform;
        place.Position = Vector3.Lerp(cameraPlace, disc.Position, part);
        place.Rotation = disc.Rotation;
        place.LocalScale = disc.Scale * part;
        _paint.Color = Color.White.WithAlpha(Opacity * Maths.Clamp01((far - GoneWithin) / (FullBeyond - GoneWithin)));
    }
}
