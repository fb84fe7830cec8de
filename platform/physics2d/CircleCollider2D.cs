namespace Stage;

/// <summary>A circle. It stays round at non-uniform scales and uses the larger one.</summary>
public sealed class CircleCollider2D : Collider2D
{
    private float _radius = 0.5f;

    public float Radius
    {
        get => _radius;
        set => Reshape(ref _radius, value);
    }

    internal override void Draw(Outline2D outline) => outline.AddCircle(Offset, _radius);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        _radius = ((CircleCollider2D)original)._radius;
    }
}
