namespace Game;

/// <summary>A hostage who is freed when the run starts.</summary>
public sealed class HostageObject : Component
{
    public bool unparent = true;
    public bool rotate = true;

    /// <summary>Rotation in world space to which the hostage turns, in degrees.</summary>
    public Vector3 targetRotation;

    public bool translate = true;

    /// <summary>The point to which the hostage runs, in metres relative to his start position.</summary>
    public Vector3 targetDeltaPosition;
    public bool stopAnimation = true;

    /// <summary>How fast the hostage runs to his target. At 1 it takes one second.</summary>
    public float lerpSpeed = 1;

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
            return;
        if (unparent)
            Transform.SetParent(null);
        if (rotate || translate)
            StartRoutine(GetFree());
        if (stopAnimation)
            Get<ClipPlayer>()?.Stop();
        Enabled = false;
    }

    private IEnumerator GetFree()
    {
        var fromRotation = Transform.Rotation;
        var fromPosition = Transform.Position;
        var toRotation = Maths.FromEuler(targetRotation);
        var toPosition = fromPosition + targetDeltaPosition;
        for (var t = 0f; t < 1;)
        {
            t += Time.Delta * lerpSpeed;
            if (rotate)
                Transform.Rotation = Maths.Lerp(fromRotation, toRotation, t);
            if (translate)
                Transform.Position = Maths.Lerp(fromPosition, toPosition, t);
            yield return null;
        }
    }
}
