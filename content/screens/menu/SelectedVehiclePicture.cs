namespace GameContent;

internal sealed class SelectedVehiclePicture : Component
{
    public Image? picture;

    protected override void OnCreated()
    {
        NewCarCounterManager.SelectedCarEvent += Show;
        // Show the vehicle that was selected before the menu was created.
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
