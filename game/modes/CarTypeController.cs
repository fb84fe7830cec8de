namespace Game;

/// <summary>The race in which the vehicle must suit the ground, and its vehicles.</summary>
public sealed class CarTypeController : BehaviourSingleton<CarTypeController>
{
    public static event Action<CarTypeEnum>? CarUnlockedEvent;

    /// <summary>The level of the race, from 0 on.</summary>
    public int CurrentLevel => 0;

    public List<CarType> Cars { get; } = [];

    public Sprite? GetSprite(CarTypeEnum carType) => null;

    /// <summary>-1 for a vehicle that is not sold.</summary>
    public int GetCoinsPrice(CarTypeEnum carType) => -1;

    public bool IsCarUnlocked(CarTypeEnum carType) => true;

    public void UnlockCar(CarTypeEnum carType) => CarUnlockedEvent?.Invoke(carType);

    public void UnlockCarByVideo(CarTypeEnum carType)
    {
    }
}
