namespace Game;

public sealed class Bullet : Component
{
    private Body rigid = null!;

    protected override void OnCreated() => rigid = Get<Body>()!;

    /// <summary>Shoots the bullet. The bullet's model points backward, so the bullet flies opposite to its forward direction.</summary>
    public void Shoot(Quaternion rot, Vector3 pos, float power)
    {
        Object.SetActive(true);
        rigid.Kinematic = false;
        rigid.Position = pos;
        Transform.LocalRotation = rot;
        rigid.Velocity = -Transform.Forward * power;
    }
}
