namespace Game;

/// <summary>The slingshot at the start of a ramp.</summary>
public class RampSlingshotController : Component
{
    private static RampSlingshotController? _instance;

    public static RampSlingshotController? Instance => SceneSingleton.Find(ref _instance);

    public RearWheelDrive? carOnSlingshot { get; set; }
}
