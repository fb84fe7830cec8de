namespace GameContent;

/// <summary>Keeps a vehicle in place on the start pad until its run begins. For vehicles that nothing else holds.</summary>
internal sealed class Anchor : Component
{
    private Body _body = null!;

    protected override void OnCreated() => _body = Get<RearWheelDrive>()!.Rigid;

    protected override void PhysicsStep()
    {
        if (GameManager.inGameplay)
            Enabled = false;
        else
            _body.Velocity = new Vector3(0, _body.Velocity.Y, 0);
    }
}
