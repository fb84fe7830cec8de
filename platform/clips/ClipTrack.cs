namespace Stage;

/// <summary>Animates one object, given by its path relative to the clip player. "" is the player's own object.</summary>
public sealed class ClipTrack(string path)
{
    public string Path { get; } = path;

    public VectorCurve? Position { get; set; }

    /// <summary>
    /// Euler angles in degrees. A rotation by more than 180 degrees is not replaced by a shorter one in the other direction.
    /// </summary>
    public VectorCurve? Euler { get; set; }

    public VectorCurve? Scale { get; set; }
}
