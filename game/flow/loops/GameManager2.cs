using System.Globalization;

namespace Game;

/// <summary>Browses effects in a scene of their own, by keys.</summary>
public sealed class GameManager2 : Component
{
    public TextMesh? text_fx_name;
    public List<SceneObject> fx_templates = [];
    public int index_fx;

    protected override void OnFirstFrame() => ShowName();

    protected override void FrameStep()
    {
        if (fx_templates.Count == 0)
            return;
        if (PlayerInput.KeyDown(KeyCode.Z) || PlayerInput.KeyDown(KeyCode.Left))
            Go("UI-arrow-left", -1);
        if (PlayerInput.KeyDown(KeyCode.X) || PlayerInput.KeyDown(KeyCode.Right))
            Go("UI-arrow-right", 1);
        if (PlayerInput.KeyDown(KeyCode.Space))
            Copy(fx_templates[index_fx], Vector3.Zero, Quaternion.Identity);
    }

    private void Go(string arrow, int step)
    {
        Search.Named(arrow)?.Send("Go");
        index_fx = (index_fx + step + fx_templates.Count) % fx_templates.Count;
        ShowName();
    }

    private void ShowName()
    {
        if (text_fx_name != null && index_fx < fx_templates.Count)
            text_fx_name.Text = string.Create(CultureInfo.InvariantCulture, $"[{index_fx + 1}] {fx_templates[index_fx].Name}");
    }
}
