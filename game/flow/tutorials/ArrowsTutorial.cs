namespace Game;

/// <summary>A hint that fades in, stays visible for a while and is then never shown again.</summary>
public sealed class ArrowsTutorial : Component
{
    private const float FadeSpeed = 4;

    private Image? img;
    private Color c0;
    private Color c1;
    private bool show;

    protected override void OnCreated() => SetUp();

    /// <summary>
    /// Prepares the hint. This is also called when the hint is requested, because its object may never have been active before.
    /// </summary>
    private void SetUp()
    {
        if (img != null)
            return;
        img = Get<Image>();
        if (img == null)
            return;
        c1 = img.Color;
        c0 = c1.WithAlpha(0);
        img.Color = c0;
        Object.SetActive(false);
    }

    public void ShowArrowsAnim()
    {
        SetUp();
        if (show || img == null)
            return;
        show = true;
        Object.SetActive(true);
        StartRoutine(Fade());
    }

    private IEnumerator Fade()
    {
        yield return Wait.RealSeconds(1.33);
        for (float factor = 0; factor < 1;)
        {
            factor += Time.RealDelta * FadeSpeed;
            img!.Color = Color.Lerp(c0, c1, Maths.Clamp01(factor));
            yield return null;
        }
        yield return Wait.RealSeconds(2.33);
        for (float factor = 1; factor > 0;)
        {
            factor -= Time.RealDelta * FadeSpeed;
            img!.Color = Color.Lerp(c0, c1, Maths.Clamp01(factor));
            yield return null;
        }
        Object.SetActive(false);
    }
}
