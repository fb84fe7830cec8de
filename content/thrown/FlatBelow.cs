namespace GameContent;

/// <summary>Stays flat on the ground below the body it belongs to, however that turns.</summary>
internal sealed class FlatBelow : Component
{
    /// <summary>Metres above the ground, and from the body at least.</summary>
    private const float High = 0.03f, Below = 0.28f;

    protected override void LateStep()
    {
        if (Transform.Parent is { } body)
            (Transform.Position, Transform.Rotation) = (body.Position with { Y = Math.Min(High, body.Position.Y - Below) }, Quaternion.Identity);
    }
}
