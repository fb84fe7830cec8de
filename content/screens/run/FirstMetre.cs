namespace GameContent;

/// <summary>The distance is not seen until there is one: on the slope a large "0 m" would lie over the vehicle.</summary>
internal sealed class FirstMetre : Component
{
    /// <summary>In a row with its unit.</summary>
    public UiText text = null!;

    /// <summary>Stands in its place until then.</summary>
    public LevelAimNote before = null!;

    private SceneObject Row => text.Object.Parent!;

    protected override void OnFirstFrame() => Row.SetActive(false);

    protected override void FrameStep()
    {
        if (text.Text is "" or "0")
            return;
        Row.SetActive(true);
        before.panel!.HideImmediately();
        Enabled = false;
    }
}
