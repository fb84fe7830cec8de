namespace GameContent;

/// <summary>
/// Keeps the disc of a target in sight: a second one, which one sees through a little, stands just ahead of the vehicle and
/// covers the first exactly. Coins, rings and gates between the two are faint before the disc, and whole once they come near.
/// </summary>
internal sealed class ClearDisc : Component
{
    /// <summary>Metres ahead of the vehicle, within which nothing is faint.</summary>
    private const float Ahead = 10;

    /// <summary>How much of what is behind it is covered.</summary>
    private const float Cover = 0.8f;

    // Metres from the eye to the target: nearer there is hardly anything between them, and its tiles are to be seen.
    private const float Gone = 45;
    private const float Whole = 70;

    /// <summary>The one that is covered.</summary>
    public Transform disc = null!;

    public MeshRenderer glass = null!;

    private Material _paint = null!;

    protected override void OnCreated() => (_paint, glass.Enabled) = (glass.Material!, false);

    /// <param name="eye">Where it stands in this picture.</param>
    /// <param name="vehicle">None: nobody is on the way.</param>
    public void Show(Vector3 eye, Transform? vehicle)
    {
        var far = Vector3.Distance(eye, disc.ToWorld(new Vector3(0, Bullseye.Middle, 0)));
        glass.Enabled = vehicle != null && far > Gone;
        if (!glass.Enabled)
            return;
        var part = (Vector3.Distance(eye, vehicle!.Position) + Ahead) / far;
        var place = glass.Transform;
        (place.Position, place.Rotation, place.LocalScale) = (Vector3.Lerp(eye, disc.Position, part), disc.Rotation, disc.Scale * part);
        _paint.Color = Color.White.WithAlpha(Cover * Maths.Clamp01((far - Gone) / (Whole - Gone)));
    }
}
