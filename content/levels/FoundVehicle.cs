namespace GameContent;

/// <summary>Tells on the menu that the vehicle that stands there is new.</summary>
internal sealed class FoundVehicle : Component
{
    public int id;

    protected override void OnFirstFrame()
    {
        if (Get<NewCarCounterManager>() is { } roster && roster.SelectedCarID == id)
            roster.ShowUnlockedCarNotification(id, false);
    }
}
