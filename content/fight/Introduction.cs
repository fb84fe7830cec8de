namespace GameContent;

/// <summary>Shows who fights whom at the start of each fight.</summary>
internal sealed class Introduction : Component
{
    public AnimatedObject faces = null!;

    protected override void OnEnabled() => faces.Enable();
}
