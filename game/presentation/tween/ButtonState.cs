/*
 * Enabling, pressing and releasing all go through Stand, which switches the whole button to one of
 * two fixed states at once, with no transition between them.
 */
namespace Game;

/// <summary>While a button is pressed, changes its position, its size and which of its objects are visible.</summary>
public sealed class ButtonState : Component, IPointerDown, IPointerUp
{
    public bool usePosition;
    public Vector3 upPosition;
    public Vector3 downPosition;
    public bool useScale;
    public Vector3 upScale = Vector3.One;
    public Vector3 downScale = Vector3.One;
    public SceneObject?[] upObjects = [];
    public SceneObject?[] downObjects = [];

    /// <summary>
    /// Applies the released state again, so a button that was disabled while pressed does not come
    /// back looking pressed.
    /// </summary>
    protected override void OnEnabled() => Stand(false);

    public void OnPointerDown(PointerInfo pointer) => Stand(true);

    public void OnPointerUp(PointerInfo pointer) => Stand(false);

    private void Stand(bool down)
    {
        if (usePosition)
            Transform.LocalPosition = down ? downPosition : upPosition;
        if (useScale)
            Transform.LocalScale = down ? downScale : upScale;
        // An object that is in both lists follows the second loop, so it is visible only while the
        // button is pressed.
        foreach (var shown in upObjects)
            shown.OrNone()?.SetActive(!down);
        foreach (var shown in downObjects)
            shown.OrNone()?.SetActive(down);
    }
}
