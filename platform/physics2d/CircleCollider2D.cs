namespace Stage;

/// <summary>A circle. If its object is scaled differently in x and y, the circle stays round and uses the larger scale.</summary>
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
