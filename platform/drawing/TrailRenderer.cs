namespace Stage;

/// <summary>Draws the way the object has gone, as long as its points live. Points stay where they were left.</summary>
public sealed class TrailRenderer : Renderer
{
    /// <summary>Seconds of game time that a point lives.</summary>
    public float Life { get; set; } = 1;

    public float Width { get; set; } = 1;

    /// <summary>Along the trail: 0 at the object, 1 at the end. None: the full width.</summary>
    public Curve? WidthAlong { get; set; }

    public ColorGradient? Colors { get; set; }

    /// <summary>A new point follows when the object is that far from the last one.</summary>
    public float Spacing { get; set; } = 0.1f;

    /// <summary>Off: the rest fades. On again: a new piece that is not joined to the old one.</summary>
    public bool Emitting { get; set; } = true;

    public int Count => 0;

    public void Clear()
    {
    }

    public override Bounds Bounds => new(Transform.Position, Vector3.Zero);

    internal override void CopySettings(Component original, CopyMap map)
    {
        base.CopySettings(original, map);
        var other = (TrailRenderer)original;
        Life = other.Life;
        Width = other.Width;
        WidthAlong = other.WidthAlong;
        Colors = other.Colors;
        Spacing = other.Spacing;
        Emitting = other.Emitting;
    }
}
