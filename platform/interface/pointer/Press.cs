namespace Stage;

/// <summary>What one finger holds, from its press to its release.</summary>
internal sealed class Press
{
    public int Finger;
    public Vector2 Start;

    /// <summary>Gets the release that belongs to its press, whatever has become of it.</summary>
    public SceneObject? Holder;

    /// <summary>Gets the click.</summary>
    public SceneObject? ClickTarget;

    /// <summary>The pressed graphic's place at the press: a button may shrink under the finger.</summary>
    public Matrix3x2 FromScreen;
    public Rect Area;

    /// <summary>Of a layout document: it lies above all canvases.</summary>
    public DocumentElement? DocumentElement;

    public Control? Dragged;
    public ScrollView? List;
    public bool Scrolls;
    public float ScrollFrom;

    /// <summary>The collider under the press, flat or not.</summary>
    public Component? Collider;

    /// <summary>Its bound events keep silent when an element lay in front.</summary>
    public bool ColliderCovered;

    public bool IsClickArea(Vector2 point) => Area.Contains(Vector2.Transform(point, FromScreen));
}
