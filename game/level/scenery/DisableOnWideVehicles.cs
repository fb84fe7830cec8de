/*
 * Shows this object and toDisable for normal vehicles, and toEnable for wide ones.
 */
namespace Game;

/// <summary>Hides objects to make room for wide vehicles.</summary>
public sealed class DisableOnWideVehicles : Component
{
    public SceneObject?[] toDisable = [];
    public SceneObject?[] toEnable = [];

    protected override void OnCreated()
    {
        // Apply can deactivate this very object, so the subscription lasts until destruction. A
        // narrower car selected later can then show it again.
        NewCarCounterManager.SelectedCarEvent += HandleSelectedCar;
        Apply(NewCarCounterManager.Instance?.ItsWideVehicle() ?? false);
    }

    protected override void OnDestroyed() => NewCarCounterManager.SelectedCarEvent -= HandleSelectedCar;

    private void HandleSelectedCar(CarSettings car) => Apply(car.itsWideVehicle);

    private void Apply(bool isWide)
    {
        Object.SetActive(!isWide);
        toDisable.SetActive(!isWide);
        toEnable.SetActive(isWide);
    }
}
