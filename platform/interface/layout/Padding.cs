namespace Stage;

/// <summary>Free space inside the edges of a rectangle.</summary>
public record struct Padding(float Left, float Right, float Top, float Bottom)
{
    public Padding(float all) : this(all, all, all, all)
    {
    }

    internal readonly float Along(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;
}
