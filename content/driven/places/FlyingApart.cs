namespace GameContent;

/// <summary>Whoever breaks through something sees on at once: its pieces fly to all sides around him.</summary>
internal sealed class FlyingApart : Component
{
    /// <summary>Metres a second.</summary>
    private const float Speed = 19;

    /// <summary>Of his speed, that they fly ahead with: they are out of his way before he is there.</summary>
    private const float Carried = 0.62f;

    protected override void PhysicsStep()
    {
        Enabled = false;
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: { Position: var from, Velocity.Z: var ahead } })
            return;
        foreach (var piece in AllBelow<Body>())
        {
            var away = piece.Position - from;
            if (!piece.Kinematic)
                piece.Velocity = Maths.Normalise(new Vector3(away.X, Math.Max(away.Y, 0.3f), 0)) * Speed + Vector3.UnitZ * (Carried * ahead);
        }
    }
}
