namespace GameContent;

/// <summary>Holds a vehicle that nothing else holds on the pad until its run begins.</summary>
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
