namespace Stage;

/// <summary>Holds the connected body at a fixed position and angle.</summary>
public sealed class FixedJoint2D : Joint2D
{
    internal override Link2D Join(Solid2D own, Solid2D held) => Link2D.Fixed(this, own, held);
}
