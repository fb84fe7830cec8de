namespace Game;

/// <summary>A vehicle of the race in which the vehicle must suit the ground.</summary>
public class CarType : Component
{
    public CarTypeEnum carType;
    public SceneEvent OnEnableEvent = new();
}
