namespace GameContent;

/// <summary>Says the same as another text, whose panel it hides as long as it is there.</summary>
internal sealed class CopiedText : Component
{
    public UiText original = null!;

    protected override void OnEnabled() => ShowOriginal(0);

    protected override void OnDisabled() => ShowOriginal(1);

    protected override void FrameStep() => Get<UiText>()!.Text = original.Text;

    private void ShowOriginal(float alpha) => original.OrNone()?.Object.Above<CanvasGroup>()?.Alpha = alpha;
}
