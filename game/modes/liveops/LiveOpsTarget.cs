namespace Game;

/// <summary>The target of a mission: it breaks when the vehicle or its rider reaches it, and the mission is won.</summary>
public sealed class LiveOpsTarget : Component
{
    private const float BlastForce = 3000;
    private const float BlastRadius = 10;

    /// <summary>Parent of the pieces into which the target breaks.</summary>
    public Transform? shatterParent;

    private Body?[] shatterRigids = [];
    private MeshCollider?[] shatterMeshs = [];

    protected override void OnFirstFrame()
    {
        if (shatterParent == null)
            return;
        shatterRigids = Array.ConvertAll(shatterParent.Children, static piece => piece.Get<Body>());
        shatterMeshs = Array.ConvertAll(shatterRigids, static piece => piece?.Get<MeshCollider>());
    }

    protected override void TriggerBegan(Collider other)
    {
        if (other.Above<RearWheelDrive>() is { } vehicle)
        {
            if (!vehicle.IsAbandoned())
                HitTarget(vehicle.Get<Body>());
        }
        else if (other.Above<AffectOnKinematicRigids>() is { } rider)
            HitTarget(rider.rigid);
    }

    public void HitTarget(Body? hitRigid)
    {
        if (Get<Collider>() is { } own)
            own.Enabled = false;
        foreach (var piece in shatterRigids)
            piece.OrNone()?.Kinematic = false;
        foreach (var mesh in shatterMeshs)
            mesh.OrNone()?.IsTrigger = false;
        LiveOpsManager.Instance?.LiveOpsSuccess();
        if (hitRigid != null)
            Blast.Around(hitRigid, BlastForce, BlastRadius);
    }
}
