namespace GameContent;

/// <summary>Hides the title of a button while a time is shown in its place, because two lines of text would be too small to read.</summary>
internal sealed class TimeForTitle : Component
{
    public SceneObject title = null!;

    protected override void OnEnabled() => title.SetActive(false);

    protected override void OnDisabled() => title.OrNone()?.SetActive(true);
}
