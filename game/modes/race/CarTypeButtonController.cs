/*
 * Keeps a pool of buttons that grows when a track needs more and is reused for later tracks.
 * Button i belongs to entry i of availableCars. LevelCreated fills the buttons but leaves them
 * locked, and LevelStarted unlocks them and marks the player's first vehicle.
 */
namespace Game;

/// <summary>The row of buttons that switch vehicles: one for each kind of ground on the track.</summary>
public sealed class CarTypeButtonController : Component
{
    public CarTypeButton? originalButton;

    private readonly List<CarTypeButton> buttons = new(8);
    private Transform? buttonsParent;

    protected override void OnCreated()
    {
        buttonsParent = originalButton!.Transform.Parent;
        originalButton.Object.SetActive(false);
        CarTypeController.LevelCreatedEvent += LevelCreated;
        CarTypeController.LevelStartedEvent += LevelStarted;
    }

    protected override void OnDestroyed()
    {
        // The events are static and would otherwise keep calling this object after its end.
        CarTypeController.LevelCreatedEvent -= LevelCreated;
        CarTypeController.LevelStartedEvent -= LevelStarted;
    }

    private void LevelCreated(CarType playerStartCar, CarType opponentStartCar, CarType?[] availableCars)
    {
        for (var i = 0; i < availableCars.Length; i++)
        {
            if (i == buttons.Count)
                buttons.Add(Copy(originalButton!, buttonsParent));
            if (availableCars[i] is { } car)
                buttons[i].Init(car);
        }
    }

    private void LevelStarted(CarType playerStartCar, CarType opponentStartCar, CarType?[] availableCars)
    {
        // Covers buttons left from a longer track too. The length check comes first, so they count
        // as not selected.
        for (var i = 0; i < buttons.Count; i++)
            buttons[i].EnableButton(i < availableCars.Length && availableCars[i] == playerStartCar);
    }

    public void SetZeroPos() => Transform.LocalPosition = Vector3.Zero;
}
