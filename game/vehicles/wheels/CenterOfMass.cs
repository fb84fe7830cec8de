namespace Game;

/// <summary>Marks the centre of mass of the body above it in the hierarchy.</summary>
public sealed class CenterOfMass : Component
{
    protected override void OnCreated()
    {
        if (Above<Body>() is { } body)
            body.CenterOfMass = Transform.LocalPosition;
    }
}
