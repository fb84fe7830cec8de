namespace GameContent;

/// <summary>Where the camera stands on its rig.</summary>
/// <param name="Place">Offset from the mount in metres, as seen by the camera: X is right, Y is backward and Z is up.</param>
/// <param name="View">Vertical view angle in degrees.</param>
/// <param name="Lean">How far the mount is turned about the vehicle, in degrees. The larger this angle, the lower the camera.</param>
internal readonly record struct Framing(Vector3 Place, float View, float Lean = 0)
{
    /// <summary>
    /// Returns the framing for a camera that shows the given shot. A framing has no rotation, so also give the camera the shot's rotation.
    /// </summary>
    public static Framing Of(Shot shot)
    {
        var seen = Vector3.Transform(shot.Position, Quaternion.Inverse(shot.Rotation));
        return new Framing(new Vector3(seen.X, -seen.Z, seen.Y), shot.View);
    }

    public Framing Toward(Framing other, float part) =>
        new(Maths.Lerp(Place, other.Place, part), Maths.Lerp(View, other.View, part), Maths.Lerp(Lean, other.Lean, part));
}
