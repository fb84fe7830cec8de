namespace Game;

internal static class SideViewLayers
{
    /// <summary>Tag of ramps. Touching a ramp counts neither as a landing nor as a crash.</summary>
    public const string RampTag = "Ramp2D";

    public const string HarmlessTag = "DontDestroyCar";

    public static readonly int Car = Layers.Index("car2D");
    public static readonly int CarPart = Layers.Index("carPart2D");
    public static readonly int IgnoresCar = Layers.Index("ignoreCarCollisions");
    public static readonly int GroundMask = Layers.Mask("ground2D");

    /// <summary>Layers that a wheel can stand on.</summary>
    public static readonly int WheelMask = Layers.Mask("Default", "ground2D", "car2D", "carPart2D");

    public static bool IsOfCar(SceneObject thing) => thing.Layer == Car || thing.Layer == CarPart;
}
