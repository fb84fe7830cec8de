namespace Game;

/// <summary>The mini-game in which objects are picked out of a face. The eyes follow the tool.</summary>
public sealed class DoctorMGPicking : TouchGame
{
    /// <summary>Closed eyelids, shown when the eyes blink.</summary>
    public SceneObject? eyelids;

    public Transform? eyes;

    /// <summary>How far the eyes look sideways.</summary>
    public float eyeMovementFactor = 1;

    public override void ShowMiniGame()
    {
        base.ShowMiniGame();
        if (eyelids != null)
            StartRoutine(Blink());
    }

    private IEnumerator Blink()
    {
        while (true)
        {
            eyelids.OrNone()?.SetActive(true);
            yield return Wait.Seconds(Chance.Range(0.13f, 0.25f));
            eyelids.OrNone()?.SetActive(false);
            yield return Wait.Seconds(Chance.Range(0.13f, 2.5f));
        }
    }

    protected override void FrameStep()
    {
        if (eyes != null)
            LookAtTool(eyes);
        base.FrameStep();
    }

    private void LookAtTool(Transform eyes)
    {
        var at = tool.Transform.LocalPosition;
        var sideways = Maths.Clamp01(at.X / 5 + 0.5f);
        var up = Maths.Clamp01((at.Y / 10 + 1) * 0.5f);
        eyes.LocalPosition = new Vector3(2 * sideways - 1, 0.8f * (2 * up - 1), 0) * eyeMovementFactor;
    }

    private protected override void Reached(DoctorMiniGameTarget target) => target.BeginAnimations(currActionTime);

    private protected override void ShowWork()
    {
        Progress = CalculateProgress(currTargets);
        ShowRing(Progress);
    }
}
