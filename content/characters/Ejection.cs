namespace GameContent;

/// <summary>Lifts a thrown driver over the bonnet, or he would go on sitting in the car that threw him.</summary>
internal sealed class Ejection : Component
{
    public Vector3 push;

    private bool _done;

    protected override void PhysicsStep()
    {
        if (_done)
            return;
        _done = true;
        foreach (var body in AllBelow<Body>())
            body.Velocity += push;
        Enabled = false;
    }
}
