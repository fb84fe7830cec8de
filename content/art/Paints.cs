namespace GameContent;

/// <summary>The few materials that all things share; the colours are in the meshes.</summary>
internal static class Paints
{
    public static Material Matte => ContentStore.Shared("paint matte", static () => Surface.Paint("matte"));

    public static Material Gloss => ContentStore.Shared("paint gloss", static () => Surface.Gloss("gloss"));

    public static Material Water => ContentStore.Shared("paint water", static () => new Surface
    {
        Light = SurfaceLight.BlinnPhong,
        Shininess = 0.8f,
        SkyReflection = new Color(0.35f, 0.35f, 0.35f),
    }.Make("water"));

    public static Material Gold => ContentStore.Shared("paint gold", static () => new Surface
    {
        Light = SurfaceLight.BlinnPhong,
        Shininess = 0.7f,
        Emission = new Color(0.22f, 0.13f, 0),
        SkyReflection = new Color(0.2f, 0.2f, 0.2f),
    }.Make("gold"));
}
