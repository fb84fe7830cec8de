namespace GameContent;

/// <summary>
/// Sets the buttons into a row in which each vehicle stands on the same side in every race: fingers learn places, not pictures.
/// </summary>
internal sealed class VehiclePlaces : Component
{
    /// <summary>From button to button.</summary>
    public float distance;

    protected override void OnCreated() => CarTypeController.LevelCreatedEvent += Arrange;

    protected override void OnDestroyed() => CarTypeController.LevelCreatedEvent -= Arrange;

    private void Arrange(CarType playerStartCar, CarType opponentStartCar, CarType?[] availableCars)
    {
        foreach (var button in AllBelow<CarTypeButton>())
            button.Object.Rect.AnchoredPosition = new Vector2((TrackKinds.PlaceOf(button.carTypeEnum) - 1) * distance, 0);
    }
}
