namespace GameContent;

/// <summary>Throws the pieces of a target apart, out of the way of the vehicle and of the camera behind it.</summary>
internal sealed class Burst : Component
{
    private const float Outwards = 13;

    private static readonly Vector3 Along = new(0, 3, 9);

    /// <summary>Each of its children has a body.</summary>
    public Transform pieces = null!;

    /// <summary>Where the blow lands, above the target's foot.</summary>
    public float height = 1;

    public void Throw()
    {
        var centre = Transform.Position + new Vector3(0, height, 0);
        foreach (var piece in pieces.Children)
        {
            var away = Maths.Normalise((piece.Position - centre) with { Z = 0 });
            piece.Get<Body>()?.AddForce(away * Outwards + Along, ForceMode.VelocityChange);
        }
    }
}
