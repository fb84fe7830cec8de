namespace Game;

/// <summary>
/// Shows objects, plays an animation and raises events when the player taps. In the side view, a tap can also show other objects while the
/// car is in the air.
/// </summary>
public sealed class EnableOnInput : Component
{
    public SceneEvent MouseButtonDownEvent = new();
    public SceneEvent MouseButtonUpEvent = new();
    public bool disableOnMarketing;
    public AnimatedObject? inputAnim;
    public SceneObject? inputDownObject;
    public SceneObject? inputUpObject;
    public AnimatedObject? inAirAnim;
    public SceneObject? inAirContent;
    public SceneObject? inputDownInAirObject;
    public SceneObject? inputUpInAirObject;

    private bool inAirState;
    private bool useObjects;
    private bool useObjectAnim;
    private bool useAirObjects;
    private bool useEvents;

    protected override void OnFirstFrame()
    {
        inputDownObject.OrNone()?.SetActive(false);
        inputUpObject.OrNone()?.SetActive(false);
        inputDownInAirObject.OrNone()?.SetActive(false);
        inputUpInAirObject.OrNone()?.SetActive(false);
        useObjects = inputDownObject != null && inputUpObject != null;
        useObjectAnim = inputAnim != null;
        useAirObjects = CarController.Instance is not null && (inAirAnim != null || inAirContent != null) &&
            inputDownInAirObject != null && inputUpInAirObject != null;
        useEvents = MouseButtonDownEvent.HasBound || MouseButtonUpEvent.HasBound;
        inputAnim.OrNone()?.SetStartPosition();
        if (useAirObjects)
            inAirAnim.OrNone()?.SetStartPosition();
        if (!(useObjects || useObjectAnim || useAirObjects || useEvents) ||
            disableOnMarketing && DebugController.GetDebugValue(DebugValueType.MARKETING_BUILD))
        {
            Enabled = false;
        }
    }

    protected override void FrameStep()
    {
        if (useAirObjects)
            FollowCar();
        if (PlayerInput.PointerDown)
            Answer(true);
        else if (PlayerInput.PointerUp)
            Answer(false);
    }

    private void FollowCar()
    {
        var inAir = CarController.Instance is { airTimeReset: false };
        if (inAir == inAirState)
            return;
        inAirState = inAir;
        inAirContent.OrNone()?.SetActive(inAir);
        inAirAnim.OrNone()?.Enable(revers: !inAir);
    }

    private void Answer(bool down)
    {
        if (useObjects)
        {
            inputDownObject!.SetActive(down);
            inputUpObject!.SetActive(!down);
        }
        if (useObjectAnim)
            inputAnim!.Enable(revers: !down);
        if (useAirObjects)
        {
            inputDownInAirObject!.SetActive(down);
            inputUpInAirObject!.SetActive(!down);
        }
        if (useEvents)
            (down ? MouseButtonDownEvent : MouseButtonUpEvent).Raise();
    }
}
