namespace GameContent;

/// <summary>While the object with this component is visible, another object is hidden.</summary>
internal sealed class HidesOther : Component
{
    public SceneObject other = null!;

    protected override void OnEnabled() => other.SetActive(false);
}
