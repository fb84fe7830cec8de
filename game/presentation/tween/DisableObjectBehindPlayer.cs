namespace Game;

/// <summary>Switches its object off once the player has passed it along the track.</summary>
public sealed class DisableObjectBehindPlayer : Component
{
    /// <summary>How far beyond the object the player must be to have passed it, in metres.</summary>
    public float posThreshold;
    public bool checkInUpdate;
    public bool useSavedPlayerPosAtStart;
    public bool disableOnlyInGameplay;

    /// <summary>Switches the object off if the player has not reached it yet, instead of after he has passed it.</summary>
    public bool disableObjectFrontOfPlayer;

    private Vector3 savedPlayerPos;

    protected override void OnFirstFrame()
    {
        savedPlayerPos = RearWheelDrive.WorldPos;
        if (!checkInUpdate)
            Enabled = false;
    }

    protected override void FrameStep()
    {
        if (!disableOnlyInGameplay || GameManager.inGameplay)
            CheckObject();
    }

    public void CheckObject() => CheckObject(useSavedPlayerPosAtStart ? savedPlayerPos : RearWheelDrive.WorldPos);

    public void CheckObject(Vector3 position)
    {
        var limit = Transform.Position.Z + posThreshold;
        if (disableObjectFrontOfPlayer ? position.Z <= limit : position.Z >= limit)
            Object.SetActive(false);
    }
}
