namespace Game;

/// <summary>Base of level objects that adapt to the selected vehicle, each time another one is selected.</summary>
public abstract class SelectedCarListener : Component
{
    protected static RearWheelDrive? CurrentCar => NewCarCounterManager.Instance?.CarScript;

    protected override void OnFirstFrame()
    {
        NewCarCounterManager.SelectedCarEvent += SelectedCar;
        if (NewCarCounterManager.Instance is { IsCarLoaded: true, SelectedCarSettings: { } settings })
            SelectedCar(settings);
    }

    protected override void OnDestroyed() => NewCarCounterManager.SelectedCarEvent -= SelectedCar;

    public abstract void SelectedCar(CarSettings car);
}
