namespace GameContent;

/// <summary>Tells on the menu that the vehicle that stands there is new. Nothing takes its place before it was driven.</summary>
internal sealed class FoundVehicle : Component
{
    public int id;

    protected override void OnFirstFrame()
    {
        if (Get<NewCarCounterManager>() is not { } roster || roster.SelectedCarID != id)
            return;
        roster.ShowUnlockedCarNotification(id, false);
        // The first gift is a vehicle, too, which is driven at once.
        MysteryBox.Instance?.Get<CommonBoardElement>()?.showOnBoards.Clear();
    }
}
