namespace GameContent;

/// <summary>Throws the pieces of a target apart, out of the way of the vehicle and of the camera behind it.</summary>
internal sealed class Burst : Component
{
    private const float Outwards = 13;

    /// <summary>Metres by which the gap is wider to each side a metre higher up.</summary>
    private const float Opens = 0.12f;

    private static readonly Vector3 Along = new(0, 3, 9);

    /// <summary>Each of its children has a body.</summary>
    public Transform pieces = null!;

    /// <summary>Where the blow lands, above the target's foot.</summary>
    public float height = 1;

    /// <summary>Metres to each side of who bursts through, at the foot, in which the pieces fly off: the others stay, and show what he has hit. 0: all do.</summary>
    public float hole;

    public void Throw()
    {
        var centre = Transform.Position + new Vector3(0, height, 0);
        if (hole > 0 && RagdollController.Ins?.ragdollMainRigid is { } body)
        {
            centre = body.Position with { Z = centre.Z };
            Keep(centre);
        }
        foreach (var piece in pieces.Children)
        {
            if (piece.Get<Body>() is { Kinematic: true })
                continue;
            var away = Maths.Normalise((piece.Position - centre) with { Z = 0 });
            piece.Get<Body>()?.AddForce(away * Outwards + Along, ForceMode.VelocityChange);
        }
    }

    /// <summary>All but a gap from the ground up: he is seen before the sky.</summary>
    private void Keep(Vector3 centre)
    {
        foreach (var piece in pieces.Children)
            if (piece.Get<Body>() is { } body && Math.Abs(piece.Position.X - centre.X) > hole + (piece.Position.Y - Transform.Position.Y) * Opens)
                body.Kinematic = true;
    }
}
