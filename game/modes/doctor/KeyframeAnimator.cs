namespace Game;

/// <summary>Moves objects between two recorded poses.</summary>
public abstract class KeyframeAnimator : Component
{
    public List<AnimationParams> animatedObjects = [];

    /// <summary>Moves the objects to their pose at the given progress.</summary>
    public abstract void Animation(float progress);

    /// <param name="share">Progress between the poses. Can be below 0 or above 1.</param>
    /// <param name="fade">Progress of the opacity, from 0 to 1.</param>
    protected static void SetPose(AnimationParams entry, float share, float fade)
    {
        var transform = entry.transform;
        if (entry.useLocalPosition)
            transform.LocalPosition = Maths.LerpUnclamped(entry.startLocPosition, entry.endLocPosition, share);
        if (entry.useLocRotation)
            transform.LocalRotation = Maths.LerpUnclamped(entry.startLocRotation, entry.endLocRotation, share);
        if (entry.useScale)
            transform.LocalScale = Maths.LerpUnclamped(entry.startScale, entry.endScale, share);
        if (entry.useAlpha)
            entry.Alpha = Maths.Lerp(entry.startAlpha, entry.endAlpha, fade);
    }

    public void SaveStartParameters()
    {
        foreach (var entry in animatedObjects)
        {
            if (entry.useLocalPosition)
                entry.startLocPosition = entry.transform.LocalPosition;
            if (entry.useLocRotation)
                entry.startLocRotation = entry.transform.LocalRotation;
            if (entry.useScale)
                entry.startScale = entry.transform.LocalScale;
            if (entry.useAlpha)
                entry.startAlpha = entry.Alpha;
        }
    }

    public void SaveEndParameters()
    {
        foreach (var entry in animatedObjects)
        {
            if (entry.useLocalPosition)
                entry.endLocPosition = entry.transform.LocalPosition;
            if (entry.useLocRotation)
                entry.endLocRotation = entry.transform.LocalRotation;
            if (entry.useScale)
                entry.endScale = entry.transform.LocalScale;
            if (entry.useAlpha)
                entry.endAlpha = entry.Alpha;
        }
    }

    public void LoadStartParameters() => Load(0);

    public void LoadEndParameters() => Load(1);

    private void Load(float share)
    {
        foreach (var entry in animatedObjects)
            SetPose(entry, share, share);
    }

    /// <summary>
    /// Deletes both recorded poses, including the sizes. The animated objects are invisible until new poses are recorded.
    /// </summary>
    public void Clear()
    {
        foreach (var entry in animatedObjects)
        {
            entry.startLocPosition = entry.endLocPosition = Vector3.Zero;
            entry.startLocRotation = entry.endLocRotation = Quaternion.Identity;
            entry.startScale = entry.endScale = Vector3.Zero;
            entry.startAlpha = entry.endAlpha = 0;
        }
    }
}
