namespace GameContent;

/// <summary>Tells the player in the menu that a new vehicle was found.</summary>
internal sealed class FoundVehicle : Component
{
    public int id;

    protected override void OnFirstFrame()
    {
        if (Get<NewCarCounterManager>() is { } roster && roster.SelectedCarID == id)
            roster.ShowUnlockedCarNotification(id, false);
    }
}
