namespace GameContent;

/// <summary>Shows pictures of both fighters' faces at the start of each fight.</summary>
internal sealed class Introduction : Component
{
    public AnimatedObject faces = null!;

    protected override void OnEnabled() => faces.Enable();
}
