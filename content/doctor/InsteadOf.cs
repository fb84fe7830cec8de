namespace GameContent;

/// <summary>Takes the place of another object when it is shown.</summary>
internal sealed class InsteadOf : Component
{
    public SceneObject other = null!;

    protected override void OnEnabled() => other.SetActive(false);
}
