namespace Stage;

/// <summary>How a bar looks: a track, a filling that grows with the value and a knob at its end.</summary>
public record struct BarStyle
{
    public BarStyle()
    {
    }

    public BoxStyle Track { get; set; } = new();

    /// <summary>Style of the filling, which lies inside the border of the track.</summary>
    public BoxStyle Fill { get; set; } = new();

    public BoxStyle Knob { get; set; } = new();

    /// <summary>Size of the knob, or 0 for none.</summary>
    public float KnobSize { get; set; }
}
