namespace Game;

/// <summary>Makes parts of the finish grow when the vehicle arrives, for example the petals of a flower.</summary>
public sealed class FinishGreenFieldAnimation : Component
{
    /// <summary>
    /// Target value of the easing. Slightly more than 1, because the eased value would otherwise approach 1 without reaching it.
    /// </summary>
    private const float EasingEnd = 1.01f;

    public float speed = 10;
    public Transform[] transToScale = [];

    /// <summary>Start size of each part.</summary>
    public Vector3[] scale0 = [];

    /// <summary>End size of each part.</summary>
    public Vector3[] scale1 = [];
    public SceneObject? objectToEnableOnAnimStart;
    public SceneObject? objectToDisableOnAnimStart;
    public SceneObject? objectToDisableOnAnimEnd;

    private float _lerpFactor;

    protected override void OnFirstFrame() => Enabled = false;

    public void StartAnimation()
    {
        _lerpFactor = 0;
        objectToEnableOnAnimStart.OrNone()?.SetActive(true);
        objectToDisableOnAnimStart.OrNone()?.SetActive(false);
        Enabled = true;
    }

    protected override void FrameStep()
    {
        _lerpFactor = Maths.Lerp(_lerpFactor, EasingEnd, Time.Delta * speed);
        var count = Math.Min(transToScale.Length, Math.Min(scale0.Length, scale1.Length));
        for (var i = 0; i < count; i++)
            transToScale[i].OrNone()?.LocalScale = Maths.Lerp(scale0[i], scale1[i], _lerpFactor);
        if (_lerpFactor <= 1)
            return;
        objectToDisableOnAnimEnd.OrNone()?.SetActive(false);
        Enabled = false;
    }
}
