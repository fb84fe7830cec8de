namespace Game;

/// <summary>Scenery that starts to move when a locomotive comes near.</summary>
public sealed class TrainSceneTrigger : Component
{
    public enum ActionType
    {
        none = 0,
        playAnimation = 1,
    }

    public ActionType actionType;
    public Collider? col;

    private ClipPlayer? myAnim;

    protected override void OnCreated()
    {
        if (col == null)
            col = Get<Collider>();
        if (actionType == ActionType.playAnimation)
            myAnim = Get<ClipPlayer>();
    }

    /// <summary>Starts the animation. The trigger does not react again until the animation has ended.</summary>
    public void Activate()
    {
        if (myAnim == null || myAnim[RailcarController.ClipName] is not { } state)
            return;
        SetSeen(false);
        myAnim.Play();
        StartRoutine(SeenAgain(state.Length));
    }

    private IEnumerator SeenAgain(float delay)
    {
        yield return Wait.Seconds(delay);
        SetSeen(true);
    }

    private void SetSeen(bool seen)
    {
        col.OrNone()?.Enabled = seen;
    }
}
