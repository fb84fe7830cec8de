namespace Stage;

public sealed class CapsuleCollider : Collider
{
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    /// <summary>From end to end, caps included.</summary>
    public float Height { get; set; } = 2;

    /// <summary>The axis it lies along: 0 x, 1 y, 2 z.</summary>
    public int Axis { get; set; } = 1;
}
