namespace GameContent;

/// <summary>
/// Keeps the target's disc visible behind coins, rings and gates. A slightly transparent copy of the disc is drawn just ahead of the
/// vehicle. Seen from the camera, it covers the real disc exactly, so that everything between the two looks faint until the vehicle comes
/// near.
/// </summary>
internal sealed class ClearDisc : Component
{
    /// <summary>
    /// The transparent copy of the disc is drawn this far ahead of the vehicle, in metres. Coins and rings behind the copy look faint.
    /// </summary>
    private const float DistanceAhead = 10;

    /// <summary>Opacity of the copy of the disc that is drawn in front of coins and rings.</summary>
    private const float Opacity = 0.8f;

    /// <summary>
    /// When the vehicle is closer than this to the target, in metres, the transparent copy of the disc is invisible. Hardly anything hides
    /// the target there, and players should see its real tiles.
    /// </summary>
    private const float GoneWithin = 45;

    /// <summary>
    /// When the vehicle is farther than this from the target, in metres, the transparent copy has its full <see cref="Opacity"/>.
    /// </summary>
    private const float FullBeyond = 70;

    /// <summary>The target's real disc, not its transparent copy.</summary>
    public Transform disc = null!;

    public MeshRenderer glass = null!;

    private DarkDisc _dark = null!;
    private Material _paint = null!;

    protected override void OnCreated()
    {
        _dark = Get<DarkDisc>()!;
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
        _paint.Color = (Color.White * _dark.Brightness).WithAlpha(
            Opacity * Maths.Clamp01((far - GoneWithin) / (FullBeyond - GoneWithin))
        );
    }
}
