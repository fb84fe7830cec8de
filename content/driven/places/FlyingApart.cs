namespace GameContent;

/// <summary>Whoever breaks through something sees on at once: its pieces fly to all sides around him.</summary>
internal sealed class FlyingApart : Component
{
    /// <summary>Metres a second.</summary>
    private const float Speed = 12;

    /// <summary>Metres to one side and the other.</summary>
    private const float Apart = 1.6f;

    /// <summary>Radians a second.</summary>
    private const float Tumble = 2.2f;

    /// <summary>Of his speed, that they fly ahead with: for a while he is among them.</summary>
    private const float Carried = 0.97f;

    /// <summary>Metres to the eye: nearer, one of them would fill the picture.</summary>
    private const float Near = 5.5f;

    private Renderer[] _pieces = [];

    protected override void PhysicsStep()
    {
        if (_pieces.Length > 0 || NewCarCounterManager.Instance?.CarScript is not { Rigid: { Position: var from, Velocity.Z: var ahead } })
            return;
        var bodies = AllBelow<Body>();
        _pieces = [.. bodies.Select(static piece => piece.Get<Renderer>()).OfType<Renderer>()];
        var side = Apart;
        foreach (var piece in bodies)
        {
            // None stays right before him.
            var away = piece.Position - from + new Vector3(side, 0, 0);
            side = -side;
            if (piece.Kinematic)
                continue;
            piece.Velocity = Maths.Normalise(new Vector3(away.X, Math.Max(away.Y, 0.3f), 0)) * Speed + Vector3.UnitZ * (Carried * ahead);
            piece.Spin = new Vector3(Tumble, side, side * Tumble);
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
