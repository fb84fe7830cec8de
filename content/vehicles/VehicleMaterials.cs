namespace GameContent;

/// <summary>Materials for vehicles besides paint: lamps, smoke, fire, and the friction of sheet metal.</summary>
internal static class VehicleMaterials
{
    /// <summary>The brake lamps. The vehicle sets their colour: bright red while it brakes.</summary>
    public static Material BrakeLamp =>
        ContentStore.Shared(
            "brake lamp",
            static () =>
                new Surface
                {
                    Light = SurfaceLight.Unlit,
                    Colors = SurfaceColor.Material,
                    Color = Color.Hex("7A0C14"),
                    Emission = Color.Hex("FF2420") * 2.3f,
                }.Make("brake lamp")
        );

    /// <summary>A bright light over the brake lamp, which is drawn while the vehicle brakes after the landing.</summary>
    public static Material BrakeLight =>
        ContentStore.Shared("brake light", static () => Surface.Lamp("brake light", Color.Hex("FF2420"), 2.5f));

    /// <summary>The skid marks on the road: half transparent, with soft edges.</summary>
    public static Material SkidMarks => ContentStore.Shared("skid marks", static () => new Surface
    {
        Light = SurfaceLight.Unlit,
        Colors = SurfaceColor.Vertex,
        Blend = SurfaceBlend.Fade,
        TwoSided = true,
        Texture = TyrePrint(),
    }.Make("skid marks"));

    private static Texture TyrePrint()
    {
        const int width = 32;
        var print = new Texture(width, 1) { Name = "tyre print", Wrap = TextureWrap.Clamp };
        for (var x = 0; x < width; x++)
        {
            var across = Math.Abs((x + 0.5f) / width * 2 - 1);
            print.SetPixel(x, 0, Color.White.WithAlpha(0.62f * Maths.Clamp01((1 - across) * 4) * (across < 0.12f ? 0.6f : 1)));
        }
        print.Apply();
        return print;
    }

    public static Material Smoke => ContentStore.Shared("tyre smoke", static () => Surface.Soft("tyre smoke", SoftPictures.Puff));

    /// <summary>A streak of air with soft sides and ends.</summary>
    public static Material Air => ContentStore.Shared("slipstream", static () => Surface.Soft("slipstream", SoftPictures.Dot));

    public static Material Flame => ContentStore.Shared("boost flame", static () => Surface.Soft("boost flame", glow: true));

    /// <summary>
    /// A dot that covers what is behind it. <see cref="Spark"/> only adds light, so it is hard to see in front of a bright background.
    /// </summary>
    public static Material Bead => ContentStore.Shared("firework bead", static () => Surface.Soft("firework bead", SoftPictures.Bead));

    public static Material Spark => ContentStore.Shared("spark", static () => Surface.Soft("spark", SoftPictures.Bead, glow: true));

    /// <summary>No friction, so that an undamaged hull slides.</summary>
    public static PhysicsMaterial Ice =>
        ContentStore.Shared("ice", static () => DataAsset.Create<PhysicsMaterial>(static m => m.Friction = 0));

    public static PhysicsMaterial Sheet => ContentStore.Shared("sheet metal", static () => DataAsset.Create<PhysicsMaterial>(static m =>
    {
        m.Friction = 0.45f;
        m.Bounciness = 0.1f;
    }));
}
