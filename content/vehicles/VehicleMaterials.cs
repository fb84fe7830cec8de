namespace GameContent;

/// <summary>What vehicles are painted with, shared by all of them.</summary>
internal static class VehicleMaterials
{
    public static Material Paint => ContentStore.Shared("vehicle paint", static () => Surface.Gloss("vehicle paint"));

    public static Material Rubber => ContentStore.Shared("vehicle rubber", static () => Surface.Paint("vehicle rubber"));

    public static Material Headlight => ContentStore.Shared("headlight", static () => Surface.Lamp("headlight", Color.Hex("FFF3D0"), 1.6f));

    /// <summary>The vehicle writes its colour: red while it brakes.</summary>
    public static Material BrakeLamp => ContentStore.Shared("brake lamp", static () =>
        new Surface { Light = SurfaceLight.Unlit, Color = Color.Hex("6E0F16") }.Make("brake lamp"));

    public static Material Smoke => ContentStore.Shared("tyre smoke", static () => Surface.Soft("tyre smoke", SoftPictures.Puff));

    public static Material Flame => ContentStore.Shared("boost flame", static () => Surface.Soft("boost flame", glow: true));

    public static Material Spark => ContentStore.Shared("spark", static () => Surface.Soft("spark", SoftPictures.Bead, glow: true));

    /// <summary>The hull slides while it is not yet damaged.</summary>
    public static PhysicsMaterial Ice => ContentStore.Shared("ice", static () => DataAsset.Create<PhysicsMaterial>(static m => m.Friction = 0));

    public static PhysicsMaterial Sheet => ContentStore.Shared("sheet metal", static () => DataAsset.Create<PhysicsMaterial>(static m =>
    {
        m.Friction = 0.45f;
        m.Bounciness = 0.1f;
    }));
}
