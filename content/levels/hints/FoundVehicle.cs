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
        // Hides the mystery box: its first gift is also a vehicle, which would otherwise replace the found one at once.
        MysteryBox.Instance?.Get<CommonBoardElement>()?.showOnBoards.Clear();
    }
}
