namespace Game;

/// <summary>A hint above the slingshot that asks the player to shoot. It fades in and out.</summary>
public sealed class StartSlingshotButton : Component
{
    private const float Near = 0.01f;

    /// <summary>The hint fades toward this opacity. At 0, it disappears.</summary>
    public float targetAlpha = 1;

    private float startAlpha;
    private Color targetColor;
    private TextMesh? textMesh;
    private SpriteRenderer? spriteRenderer;

    protected override void OnFirstFrame()
    {
        textMesh = Below<TextMesh>();
        spriteRenderer = Get<SpriteRenderer>();
        startAlpha = targetAlpha;
        Show(targetAlpha);
        Enabled = false;
    }

    private void Show(float alpha)
    {
        targetColor = Color.White.WithAlpha(alpha);
        spriteRenderer.OrNone()?.Color = targetColor;
        textMesh.OrNone()?.Color = targetColor;
    }

    public void EnableButton() => FadeTo(startAlpha);

    public void DisableButton() => FadeTo(0);

    private void FadeTo(float alpha)
    {
        targetAlpha = alpha;
        Enabled = true;
    }

    protected override void FrameStep()
    {
        var alpha = Maths.Lerp(targetColor.A, targetAlpha, Time.Delta);
        if (Math.Abs(targetAlpha - alpha) < Near)
        {
            alpha = targetAlpha;
            Enabled = false;
        }
        Show(alpha);
    }
}
