namespace Game;

/// <summary>Base of the level's objects that suit themselves to the vehicle, and again to each that is selected later.</summary>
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
