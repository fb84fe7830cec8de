namespace GameContent;

/// <summary>
/// Arranges the vehicle buttons so that each vehicle is on the same side in every race. Players remember the place of a button sooner
/// than its picture.
/// </summary>
internal sealed class VehiclePlaces : Component
{
    /// <summary>Distance from the middle of one button to the middle of the next, in pixels.</summary>
    public float spacing;

    protected override void OnCreated() => CarTypeController.LevelCreatedEvent += Arrange;

    protected override void OnDestroyed() => CarTypeController.LevelCreatedEvent -= Arrange;

    private void Arrange(CarType playerStartCar, CarType opponentStartCar, CarType?[] availableCars)
    {
        foreach (var button in AllBelow<CarTypeButton>())
            button.Object.Rect.AnchoredPosition = new Vector2((TrackKinds.PlaceOf(button.carTypeEnum) - 1) * spacing, 0);
    }
}
