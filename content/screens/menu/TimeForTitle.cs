namespace GameContent;

/// <summary>A time that stands where the button's title is otherwise: two small lines could not be read.</summary>
internal sealed class TimeForTitle : Component
{
    public SceneObject title = null!;

    protected override void OnEnabled() => title.SetActive(false);

    protected override void OnDisabled() => title.OrNone()?.SetActive(true);
}
