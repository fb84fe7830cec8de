namespace GameContent;

/// <summary>How the camera of the rig frames what it follows.</summary>
/// <param name="Place">On the mount: to the right, away from the vehicle, up in the picture.</param>
/// <param name="View">How much of the picture's height is seen, in degrees.</param>
/// <param name="Lean">Degrees by which the mount sinks behind the vehicle.</param>
internal readonly record struct Framing(Vector3 Place, float View, float Lean = 0)
{
    /// <summary>The one that shows the same while the camera is turned as there.</summary>
    public static Framing Of(Shot shot)
    {
        var seen = Vector3.Transform(shot.Eye, Quaternion.Inverse(shot.Rotation));
        return new Framing(new Vector3(seen.X, -seen.Z, seen.Y), shot.View);
    }

    public Framing Toward(Framing other, float part) =>
        new(Maths.Lerp(Place, other.Place, part), Maths.Lerp(View, other.View, part), Maths.Lerp(Lean, other.Lean, part));
}
