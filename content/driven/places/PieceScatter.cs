namespace GameContent;

/// <summary>Throws a wall's pieces to all sides when a vehicle breaks through it, so that the view ahead is free at once.</summary>
internal sealed class PieceScatter : Component
{
    /// <summary>Speed of the pieces to the sides, in metres per second.</summary>
    private const float SideSpeed = 12;

    /// <summary>Pieces straight ahead of the vehicle are thrown as if they were this far to the left or right, in metres.</summary>
    private const float SideOffset = 1.6f;

    /// <summary>Spin of the pieces, in radians per second.</summary>
    private const float SpinSpeed = 2.2f;

    /// <summary>The pieces keep this share of the vehicle's speed, so that it flies among them for a while.</summary>
    private const float SpeedShare = 0.97f;

    /// <summary>Pieces closer to the camera than this, in metres, are hidden: they would fill the frame.</summary>
    private const float HiddenWithin = 5.5f;

    private Renderer[] _pieces = [];

    protected override void PhysicsStep()
    {
        if (_pieces.Length > 0 || NewCarCounterManager.Instance?.CarScript is not { Rigid: { Position: var from, Velocity.Z: var ahead } })
            return;
        var bodies = AllBelow<Body>();
        _pieces = [.. bodies.Select(static piece => piece.Get<Renderer>()).OfType<Renderer>()];
        var side = SideOffset;
        foreach (var piece in bodies)
        {
            // Move every piece to one side, so that none stays straight ahead.
            var away = piece.Position - from + new Vector3(side, 0, 0);
            side = -side;
            if (piece.Kinematic)
                continue;
            var direction = Maths.Normalise(new Vector3(away.X, Math.Max(away.Y, 0.3f), 0));
            piece.Velocity = direction * SideSpeed + Vector3.UnitZ * (SpeedShare * ahead);
            piece.Spin = new Vector3(SpinSpeed, side, side * SpinSpeed);
        }
    }

    protected override void LateStep()
    {
        if (_pieces.Length == 0 || Camera.Main is not { } camera)
            return;
        foreach (var piece in _pieces)
            if (piece != null && Vector3.Distance(piece.Transform.Position, camera.Transform.Position) < HiddenWithin)
                piece.Enabled = false;
    }
}
