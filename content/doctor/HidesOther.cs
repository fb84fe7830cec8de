namespace GameContent;

/// <summary>Hides another object when this one is shown.</summary>
internal sealed class HidesOther : Component
{
    public SceneObject other = null!;

    protected override void OnEnabled() => other.SetActive(false);
}
