namespace Stage;

/// <summary>The objects that one finger presses, from the press to the release.</summary>
internal sealed class Press
{
    public int Finger;
    public Vector2 Start;

    /// <summary>The object that will get the release, whatever happens to it.</summary>
    public SceneObject? Holder;

    /// <summary>The object that will get the click.</summary>
    public SceneObject? ClickTarget;

    /// <summary>Position of the graphic when it was pressed. It is stored because a button may shrink under the finger.</summary>
    public Matrix3x2 FromScreen;
    public Rect Area;

    /// <summary>The pressed element of a layout document, which lies above all canvases.</summary>
    public DocumentElement? DocumentElement;

    public Control? Dragged;
    public ScrollView? List;
    public bool Scrolls;
    public float ScrollFrom;

    /// <summary>The 2D or 3D collider under the press.</summary>
    public Component? Collider;

    /// <summary>Whether an element was in front of the collider. The collider's bound events are not raised then.</summary>
    public bool ColliderCovered;

    public bool IsClickArea(Vector2 point) => Area.Contains(Vector2.Transform(point, FromScreen));
}
