namespace Game;

/// <summary>Shows the remaining air boost.</summary>
public sealed class BoostBar : BehaviourSingleton<BoostBar>
{
    public Image? barImage;
    public Image? barImage2;
    public Transform? indicatorParent;

    /// <summary>Angle of the needle in degrees, by the remaining boost.</summary>
    public Curve indicatorCurve = Curve.Line(0, 0, 1, 180);
    public List<BoostBarAnimation> boostBarAnimations = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var animation in boostBarAnimations)
            animation.Init();
    }

    public void BarFillAmount(float fillAmount)
    {
        barImage.OrNone()?.FillAmount = fillAmount;
        barImage2.OrNone()?.FillAmount = fillAmount;
        indicatorParent.OrNone()?.LocalRotation = Maths.FromEuler(0, 0, indicatorCurve.At(fillAmount));
        foreach (var animation in boostBarAnimations)
            animation.CheckStartAnim(fillAmount);
    }
}
