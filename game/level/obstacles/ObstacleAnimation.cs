/*
 * Sets the clip's speed on the first frame, then plays it at once or waits for any collider to
 * enter, depending on playOn. Both ways end in PlayAnim, which works only once.
 */
namespace Game;

/// <summary>Plays its animation once, at the start or when something enters.</summary>
public sealed class ObstacleAnimation : Component
{
    public enum PlayOn
    {
        triggerEnter = 0,
        awake = 1,
    }

    public PlayOn playOn;
    public string animName = "Anim";

    /// <summary>Playback speed, in clip lengths per second.</summary>
    public float animSpeed = 1;

    private ClipPlayer? anim;
    private bool allowPlay = true;

    protected override void OnFirstFrame()
    {
        anim = Get<ClipPlayer>();
        // A clip of 2 seconds with animSpeed 1 gets speed 2 and so lasts 1 second.
        if (anim != null && anim[animName] is { } state)
            state.Speed = animSpeed * state.Length;
        if (playOn == PlayOn.awake)
            PlayAnim();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (playOn != PlayOn.triggerEnter)
            return;
        if (Get<Collider>() is { } volume)
            volume.Enabled = false;
        PlayAnim();
    }

    public void PlayAnim()
    {
        if (!allowPlay)
            return;
        // Nothing sets this back, so later calls do nothing.
        allowPlay = false;
        anim.OrNone()?.Play();
    }
}
