/*
 * Pointer presses and keys lead to two operations that share the index of the current effect.
 * Arrows, on screen or on the keyboard, end in Go, which moves the index and refreshes the label.
 * The background and the space bar end in Make, which copies the template at that index into the
 * scene.
 */
using System.Globalization;

namespace Game;

/// <summary>
/// Shows particle effects one by one in a test scene. An effect is selected with the arrow keys or by pressing the arrows on the screen.
/// </summary>
public sealed class GameManager2 : Component
{
    private const string LeftArrow = "UI-arrow-left";
    private const string RightArrow = "UI-arrow-right";

    public TextMesh? text_fx_name;
    public List<SceneObject> fx_templates = [];
    public int index_fx;

    protected override void OnFirstFrame() => ShowName();

    protected override void FrameStep()
    {
        // Go divides by the list's count and Make indexes the list, so neither may run while it is
        // empty.
        if (fx_templates.Count == 0)
            return;
        if (PlayerInput.PointerDown && Camera.Main is { } camera)
            Press(camera.ScreenRay(PlayerInput.PointerPosition));
        if (PlayerInput.KeyDown(KeyCode.Z) || PlayerInput.KeyDown(KeyCode.Left))
            Go(Search.Named(LeftArrow), -1);
        if (PlayerInput.KeyDown(KeyCode.X) || PlayerInput.KeyDown(KeyCode.Right))
            Go(Search.Named(RightArrow), 1);
        if (PlayerInput.KeyDown(KeyCode.Space))
            Make(Vector3.Zero);
    }

    private void Press(Ray ray)
    {
        if (Casts2D.Point(new Vector2(ray.Origin.X, ray.Origin.Y))?.Object is not { } pressed)
            return;
        switch (pressed.Name)
        {
            case "BG":
                Make(ray.Origin with { Z = 0 });
                break;
            case RightArrow:
                Go(pressed, 1);
                break;
            case LeftArrow:
                Go(pressed, -1);
                break;
            case "Instructions":
                Destroy(pressed);
                break;
        }
    }

    private void Make(Vector3 place) => Copy(fx_templates[index_fx], place, Quaternion.Identity);

    private void Go(SceneObject? arrow, int step)
    {
        arrow?.Send("Go");
        // Adding the count keeps the dividend from going negative, so the index wraps both ways:
        // with 5 effects, 0 steps back to (0 - 1 + 5) % 5 = 4, and 4 steps forward to 10 % 5 = 0.
        index_fx = (index_fx + step + fx_templates.Count) % fx_templates.Count;
        ShowName();
    }

    private void ShowName()
    {
        // The first call comes from OnFirstFrame, which doesn't check for an empty list.
        if (text_fx_name != null && index_fx < fx_templates.Count)
            text_fx_name.Text = string.Create(CultureInfo.InvariantCulture, $"[{index_fx + 1}] {fx_templates[index_fx].Name}");
    }
}
