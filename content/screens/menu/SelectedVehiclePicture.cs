namespace GameContent;

/// <summary>Shows the vehicle that the player has chosen.</summary>
internal sealed class SelectedVehiclePicture : Component
{
    public Image? picture;

    protected override void OnCreated()
    {
        NewCarCounterManager.SelectedCarEvent += Show;
        // The vehicle may be there before the menu.
        if (NewCarCounterManager.Instance is { SelectedCarSettings: { } car })
            Show(car);
    }

    protected override void OnDestroyed() => NewCarCounterManager.SelectedCarEvent -= Show;

    private void Show(CarSettings car)
    {
        if (car.sprite != null)
            picture!.Sprite = car.sprite;
    }
}
