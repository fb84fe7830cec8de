namespace Game;

/// <summary>The effects that are shown when the player wins a level by hitting the villain.</summary>
internal static class WinEffect
{
    private const string HitClip = "hit";
    private const float HitSpeed = 0.25f;

    public static void Show(List<SceneObject> particles, Transform at, float scale)
    {
        if (particles.Count == 0)
            return;
        var effect = EngineObject.Copy(particles[Chance.Range(0, particles.Count)], at.Position, Quaternion.Identity);
        effect.Transform.LocalScale = new Vector3(scale);
    }

    /// <summary>Plays the character's animation for being hit. The animation has its normal speed even during slow motion.</summary>
    public static void PlayHit(ClipPlayer? figure)
    {
        if (figure.OrNone()?[HitClip] is not { } hit)
            return;
        hit.SetSpeedInRealTime(HitSpeed);
        figure!.Play(HitClip);
    }
}
