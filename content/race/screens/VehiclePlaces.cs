namespace GameContent;

/// <summary>
/// Arranges the vehicle buttons so that each vehicle is on the same side in every race. Fingers learn places, not pictures.
/// </summary>
internal sealed class VehiclePlaces : Component
{
    /// <summary>Distance from one button to the next.</summary>
    public float spacing;

    protected override void OnCreated() => CarTypeController.LevelCreatedEvent += Arrange;

    protected override void OnDestroyed() => CarTypeController.LevelCreatedEvent -= Arrange;

    private void Arrange(CarType playerStartCar, CarType opponentStartCar, CarType?[] availableCars)
    {
        foreach (var button in AllBelow<CarTypeButton>())
            button.Object.Rect.AnchoredPosition = new Vector2((TrackKinds.PlaceOf(button.carTypeEnum) - 1) * spacing, 0);
    }
}
