/*
 * Turns game events about the car into one shared animation on a list of objects. The two forgiven
 * handlers follow a state: they loop the animation when it begins and run it in reverse when it
 * ends. The two lost handlers play it once, without a loop. A flag for each event decides whether
 * it counts, and all four handlers end in DoAnim, which uses animState to drop repeated requests.
 */
namespace Game;

/// <summary>Plays an animation while the side-view car is in an area where it may stop or roll over without losing the run.</summary>
public sealed class IgnoreGameOverAnim : Component
{
    public bool animOnEnterIgnoreGameOverVelocity;
    public bool animOnEnterIgnoreGameOverUpsideDown;
    public bool animOnTryGameOverVelocity;
    public bool animOnTryGameOverUpsideDown;
    public AnimatedObject?[] anims = [];

    private bool animState;

    protected override void OnCreated()
    {
        Collider2DTriggerEvent.IgnoreGameOverVelocityEvent += VelocityForgiven;
        Collider2DTriggerEvent.IgnoreGameOverUpsideDownEvent += UpsideDownForgiven;
        CarController.TriggeredGameOverVelocityEvent += VelocityLost;
        CarController.TriggeredGameOverUpsideDownEvent += UpsideDownLost;
    }

    protected override void OnDestroyed()
    {
        // The events are static, so without this they would keep calling the component after its
        // destruction.
        Collider2DTriggerEvent.IgnoreGameOverVelocityEvent -= VelocityForgiven;
        Collider2DTriggerEvent.IgnoreGameOverUpsideDownEvent -= UpsideDownForgiven;
        CarController.TriggeredGameOverVelocityEvent -= VelocityLost;
        CarController.TriggeredGameOverUpsideDownEvent -= UpsideDownLost;
    }

    private void VelocityForgiven(bool on)
    {
        if (animOnEnterIgnoreGameOverVelocity)
            DoAnim(on, loop: true);
    }

    private void UpsideDownForgiven(bool on)
    {
        if (animOnEnterIgnoreGameOverUpsideDown)
            DoAnim(on, loop: true);
    }

    private void VelocityLost()
    {
        if (animOnTryGameOverVelocity)
            Flash();
    }

    private void UpsideDownLost()
    {
        if (animOnTryGameOverUpsideDown)
            Flash();
    }

    private void Flash()
    {
        // Clearing the state first gets the call past the check in DoAnim, even if the animation
        // is already on.
        animState = false;
        DoAnim(true, loop: false);
    }

    public void DoAnim(bool state, bool loop)
    {
        if (state == animState)
            return;
        animState = state;
        foreach (var anim in anims)
        {
            if (anim == null)
                continue;
            anim.loop = state && loop;
            anim.Enable(revers: !state);
        }
    }
}
