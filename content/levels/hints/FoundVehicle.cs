namespace GameContent;

/// <summary>
/// Tells the player in the menu that a new vehicle was found. Players who got a faster vehicle before its level keep driving that one.
/// </summary>
internal sealed class FoundVehicle : Component
{
    public int id;

    /// <summary>The player's own vehicle that he chose last.</summary>
    public int before;

    protected override void OnFirstFrame()
    {
        if (Get<NewCarCounterManager>() is not { } roster || roster.SelectedCarID != id)
            return;
        roster.ShowUnlockedCarNotification(id, false);
        if (roster.CarParameters[before].speedMultiplier > roster.CarParameters[id].speedMultiplier)
            roster.ChangeCar(before, false);
    }
}
