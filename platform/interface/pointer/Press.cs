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

    /// <summary>The pressed element of a layout document, which lies above all canvases.</summary>
    public DocumentElement? DocumentElement;

    public Control? Dragged;
    public ScrollView? List;
    public bool Scrolls;
    public float ScrollFrom;

    /// <summary>The collider under the press, flat or not.</summary>
    public Component? Collider;

    /// <summary>An element lay in front, so the collider's bound events keep silent.</summary>
    public bool ColliderCovered;

    public bool IsClickArea(Vector2 point) => Area.Contains(Vector2.Transform(point, FromScreen));
}
