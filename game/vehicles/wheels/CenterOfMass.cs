namespace Game;

/// <summary>Marks where the centre of mass of the body above it lies.</summary>
public sealed class CenterOfMass : Component
{
    protected override void OnCreated()
    {
        if (Above<Body>() is { } body)
            body.CenterOfMass = Transform.LocalPosition;
    }
}
