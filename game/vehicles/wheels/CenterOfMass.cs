namespace Game;

/// <summary>Marks the centre of mass of a vehicle or other body. The body belongs to a parent of this object.</summary>
public sealed class CenterOfMass : Component
{
    protected override void OnCreated()
    {
        if (Above<Body>() is { } body)
            body.CenterOfMass = Transform.LocalPosition;
    }
}
