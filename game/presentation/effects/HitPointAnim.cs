namespace Game;

/// <summary>A number that pops up at a point of the screen, rises and fades out. It uses real time.</summary>
public sealed class HitPointAnim : Component
{
    private const float FullFactor = 1.2f;

    /// <summary>How fast the number fades, per second of real time.</summary>
    public float speed = 4;

    /// <summary>How far the number rises per frame at first. It slows down as the number fades.</summary>
    public float translateSpeed = 5;

    public UiText? txt;

    /// <summary>Icon beside the number.</summary>
    public Image? img;

    private RectTransform trans = null!;
    private Outline? outline;
    private Color c1;
    private Color cb1;
    private bool awaked;
    private float factor;

    protected override void OnCreated() => SetUp();

    private void SetUp()
    {
        if (awaked)
            return;
        awaked = true;
        trans = (RectTransform)Transform;
        c1 = txt!.Color;
        outline = txt.Get<Outline>();
        if (outline != null)
            cb1 = outline.Color;
    }

    public void Show(Vector2 pos)
    {
        SetUp();
        trans.AnchoredPosition = pos;
        Begin();
    }

    public void Show(Vector2 pos, string txtVal, bool useTransformPosition, bool forceLocalPosZToMinusOne)
    {
        SetUp();
        txt!.Text = txtVal;
        if (useTransformPosition)
            trans.Position = new Vector3(pos, 0);
        else
            trans.AnchoredPosition = pos;
        if (forceLocalPosZToMinusOne)
            trans.LocalPosition = trans.LocalPosition with { Z = -1 };
        Begin();
    }

    private void Begin()
    {
        factor = FullFactor;
        SetFade(1);
        Object.SetActive(true);
    }

    protected override void FrameStep()
    {
        factor -= Time.RealDelta * speed;
        SetFade(Maths.Clamp01(factor));
        trans.Move(new Vector3(0, translateSpeed * (factor + 0.33f), 0));
        if (factor <= 0)
            Object.SetActive(false);
    }

    private void SetFade(float t)
    {
        var color = c1.WithAlpha(c1.A * t);
        txt!.Color = color;
        img.OrNone()?.Color = color;
        outline.OrNone()?.Color = cb1.WithAlpha(cb1.A * t);
    }
}
