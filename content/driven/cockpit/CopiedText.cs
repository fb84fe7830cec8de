namespace GameContent;

/// <summary>Shows the same words as another text, and hides the other text's panel while this one is visible.</summary>
internal sealed class CopiedText : Component
{
    public UiText original = null!;

    protected override void OnEnabled() => ShowOriginal(0);

    protected override void OnDisabled() => ShowOriginal(1);

    protected override void FrameStep() => Get<UiText>()!.Text = original.Text;

    private void ShowOriginal(float alpha) => original.OrNone()?.Object.Above<CanvasGroup>()?.Alpha = alpha;
}
