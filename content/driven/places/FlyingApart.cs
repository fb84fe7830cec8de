namespace GameContent;

/// <summary>Whoever breaks through something sees on at once: its pieces fly to all sides around him.</summary>
internal sealed class FlyingApart : Component
{
    /// <summary>Metres a second.</summary>
    private const float Speed = 19;

    /// <summary>Of his speed, that they fly ahead with: they are out of his way before he is there.</summary>
    private const float Carried = 0.62f;

    /// <summary>Metres to the eye: nearer, one of them would fill the picture.</summary>
    private const float Near = 5.5f;

    private Renderer[] _pieces = [];

    protected override void PhysicsStep()
    {
        if (_pieces.Length > 0 || NewCarCounterManager.Instance?.CarScript is not { Rigid: { Position: var from, Velocity.Z: var ahead } })
            return;
        var bodies = AllBelow<Body>();
        _pieces = [.. bodies.Select(static piece => piece.Get<Renderer>()).OfType<Renderer>()];
        foreach (var piece in bodies)
        {
            var away = piece.Position - from;
            if (!piece.Kinematic)
                piece.Velocity = Maths.Normalise(new Vector3(away.X, Math.Max(away.Y, 0.3f), 0)) * Speed + Vector3.UnitZ * (Carried * ahead);
        }
    }

    protected override void LateStep()
    {
        if (_pieces.Length == 0 || Camera.Main is not { } camera)
            return;
        foreach (var piece in _pieces)
            if (piece != null && Vector3.Distance(piece.Transform.Position, camera.Transform.Position) < Near)
                piece.Enabled = false;
    }
}
