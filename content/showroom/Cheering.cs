namespace GameContent;

/// <summary>Lets a figure of the showroom wave and hop.</summary>
internal sealed class Cheering : Component
{
    public Transform? hips;
    public Transform? leftArm;
    public Transform? rightArm;
    public float beat;

    protected override void FrameStep()
    {
        var swing = MathF.Sin((float)Time.Now * 7 + beat);
        leftArm.OrNone()?.LocalEuler = new Vector3(0, 0, -150 - 20 * swing);
        rightArm.OrNone()?.LocalEuler = new Vector3(0, 0, 150 + 20 * MathF.Sin((float)Time.Now * 7 + beat + 1));
        if (hips != null)
            hips.LocalPosition = hips.LocalPosition with { Y = 0.92f + 0.12f * Math.Max(0, swing) };
    }
}
