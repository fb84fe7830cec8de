namespace Stage;

/// <summary>What a clip does to one object, named by its path below the player; "" is the player's own.</summary>
public sealed class ClipTrack(string path)
{
    public string Path { get; } = path;

    public VectorCurve? Position { get; set; }

    /// <summary>Euler angles in degrees. Turns of more than half a circle keep their direction.</summary>
    public VectorCurve? Euler { get; set; }

    public VectorCurve? Scale { get; set; }
}
