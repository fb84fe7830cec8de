namespace Game;

/// <summary>The numbers of the physics layers that matter when the vehicle touches something.</summary>
internal static class VehicleLayers
{
    public static readonly int Default = Layers.Index("Default");
    public static readonly int Car = Layers.Index("Car");
    public static readonly int Ragdoll0 = Layers.Index("Ragdoll0");
    public static readonly int Ragdoll1 = Layers.Index("Ragdoll1");
    public static readonly int Water = Layers.Index("Water");
    public static readonly int WaterAndDefaultMask = Layers.Mask("Water", "Default");

    /// <summary>Whether the layer belongs to the vehicle or the character it carries.</summary>
    public static bool IsOwn(int layer) => layer == Car || layer == Ragdoll0 || layer == Ragdoll1;
}
