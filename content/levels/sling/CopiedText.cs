namespace GameContent;

/// <summary>Says the same as a text that is covered.</summary>
internal sealed class CopiedText : Component
{
    public UiText original = null!;

    protected override void FrameStep() => Get<UiText>()!.Text = original.Text;
}
