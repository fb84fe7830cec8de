namespace GameContent;

/// <summary>Tells the player in the menu that a new vehicle was found. The vehicle stays selected until it has been driven.</summary>
internal sealed class FoundVehicle : Component
{
    public int id;

    protected override void OnFirstFrame()
    {
        if (Get<NewCarCounterManager>() is not { } roster || roster.SelectedCarID != id)
            return;
        roster.ShowUnlockedCarNotification(id, false);
        // Hide the mystery box. Its first gift is also a vehicle and would at once replace the vehicle that was just found.
        MysteryBox.Instance?.Get<CommonBoardElement>()?.showOnBoards.Clear();
    }
}
