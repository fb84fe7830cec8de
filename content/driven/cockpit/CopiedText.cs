namespace GameContent;

/// <summary>Copies another text, and hides that text's panel while this one is shown.</summary>
internal sealed class CopiedText : Component
{
    public UiText original = null!;

    protected override void OnEnabled() => ShowOriginal(0);

    protected override void OnDisabled() => ShowOriginal(1);

    protected override void FrameStep() => Get<UiText>()!.Text = original.Text;

    private void ShowOriginal(float alpha) => original.OrNone()?.Object.Above<CanvasGroup>()?.Alpha = alpha;
}
