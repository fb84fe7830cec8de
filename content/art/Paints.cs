namespace GameContent;

/// <summary>The few materials that all meshes share. Colours come from the meshes.</summary>
internal static class Paints
{
    public static Material Matte => ContentStore.Shared("paint matte", static () => Surface.Paint("matte"));

    /// <summary>
    /// Tint of grass and stones at night: dark and blue. Without this tint, a single lamp would make grass and stones as bright as by
    /// day.
    /// </summary>
    private static readonly Color Moonlit = Color.Hex("6E7AA6");

    /// <summary>
    /// Tint of wide meadows at night. It is bluer than <see cref="Moonlit"/>, because green meadows would otherwise look murky.
    /// </summary>
    private static readonly Color MoonlitLand = new(0.4f, 0.52f, 1.15f);

    /// <summary>Tint of wet ground at night. It is brighter than <see cref="Moonlit"/>, so that black wheels stand out.</summary>
    private static readonly Color MoonlitWet = Color.Hex("BCC8F6");

    /// <summary>Paint of hills and meadows whose meshes have daytime colours.</summary>
    public static Material Land => Daylight.IsNight
        ? ContentStore.Shared("paint land at night", static () => new Surface { Color = MoonlitLand }.Make("land at night"))
        : Matte;

    public static Material NightDeck =>
        ContentStore.Shared("paint night deck", static () => new Surface { Color = Color.Hex("E4D4DC"), Shines = true }.Make("night deck"));

    /// <summary>
    /// Material of things that lie on the ground, such as grass. They are usually drawn before the ground, so that hidden ground costs
    /// nothing.
    /// </summary>
    /// <param name="isClosed">
    /// Whether the grass (or other cover) replaces the ground, so that there is no ground below it. The cover is then drawn after other
    /// objects, so that its hidden parts cost nothing.
    /// </param>
    public static Material Cover(bool isWet, bool isMoonlit, bool isClosed = false) =>
        ContentStore.Shared(
            $"paint cover {isWet} {isMoonlit} {isClosed}",
            () =>
            {
                var paint = new Surface
                {
                    Wet = isWet,
                    Color = isMoonlit
                        ? isWet
                            ? MoonlitWet
                            : Moonlit
                        : Color.White,
                }.Make("cover");
                paint.Queue = isClosed ? 2100 : 1900;
                return paint;
            }
        );

    /// <summary>Material in which colours with an alpha of 0 glow.</summary>
    public static Material Shining => ContentStore.Shared("paint shining", static () => new Surface { Shines = true }.Make("shining"));

    /// <summary>Like <see cref="Shining"/>, but without fog: the colours stay clear at any distance.</summary>
    public static Material Banner =>
        ContentStore.Shared("paint banner", static () => new Surface { Shines = true, Fog = false }.Make("banner"));

    /// <summary>
    /// Transparent material without fog. It glows at night. It receives no shadows by day, because it represents something far away.
    /// </summary>
    public static Material ClearBanner =>
        ContentStore.Shared(
            $"paint clear banner {Daylight.IsNight}",
            static () =>
                new Surface
                {
                    Light = Daylight.IsNight ? SurfaceLight.Unlit : SurfaceLight.VertexLit,
                    Blend = SurfaceBlend.Fade,
                    Fog = false,
                }.Make("clear banner")
        );

    /// <summary>Material of light beams: transparent and visible from both sides.</summary>
    public static Material Light => ContentStore.Shared("paint light", static () =>
        new Surface { Light = SurfaceLight.Unlit, Blend = SurfaceBlend.Fade, TwoSided = true }.Make("light"));

    /// <summary>Cloth of hot-air balloons. At night the flames inside light it up.</summary>
    public static Material Cloth =>
        Daylight.IsNight
            ? ContentStore.Shared(
                "paint lit cloth",
                static () =>
                    new Surface
                    {
                        Color = new Color(1.7f, 1.5f, 1.25f),
                        Emission = Color.Hex("3A2412"),
                        Fog = false,
                    }.Make("lit cloth")
            )
            : Matte;

    /// <summary>Material of wet roads. The roads are drawn before the ground, so that hidden ground is not drawn at all.</summary>
    public static Material Wet => ContentStore.Shared("paint wet", static () =>
    {
        var paint = new Surface { Wet = true }.Make("wet");
        paint.Queue = 1900;
        return paint;
    });

    public static Material Gloss => ContentStore.Shared("paint gloss", static () => Surface.Gloss("gloss"));

    /// <summary>Glossy material for helmets. Colours with an alpha of 0 glow.</summary>
    public static Material Helmet => ContentStore.Shared("paint helmet", static () =>
        new Surface { Light = SurfaceLight.BlinnPhong, SkyReflection = new Color(0.16f, 0.16f, 0.16f), Shines = true }.Make("helmet"));

    /// <summary>The paint of car bodies.</summary>
    public static Material Coat => ContentStore.Shared("paint coat", static () => new Surface
    {
        Light = SurfaceLight.BlinnPhong,
        SkyReflection = new Color(0.55f, 0.55f, 0.55f),
        Coat = true,
    }.Make("coat"));

    /// <summary>Windscreens and windows of vehicles.</summary>
    public static Material Screen => ContentStore.Shared("paint screen", static () => new Surface
    {
        Light = SurfaceLight.Lambert,
        SkyReflection = new Color(0.85f, 0.85f, 0.85f),
        Coat = true,
    }.Make("screen"));

    public static Material Glass => ContentStore.Shared("paint glass", static () => new Surface
    {
        Light = SurfaceLight.Lambert,
        SkyReflection = new Color(0.28f, 0.28f, 0.28f),
    }.Make("glass"));

    /// <summary>Material of clouds. They glow a little, so that their shaded side stays bright.</summary>
    public static Material Cloud => ContentStore.Shared("paint cloud", static () =>
        new Surface { Color = Color.Hex("F0EEEC"), Emission = Color.Hex("93A2BA"), Fog = false }.Make("cloud"));

    /// <summary>Material of clouds at night, in front of the moon.</summary>
    public static Material NightCloud => ContentStore.Shared("paint night cloud", static () =>
        new Surface { Color = Color.Hex("6E6AA8"), Emission = Color.Hex("35306E"), Fog = false }.Make("night cloud"));

    /// <summary>Soap foam, through which water shimmers.</summary>
    public static Material Foam => ContentStore.Shared("paint foam", static () =>
        new Surface { Color = Color.Hex("F4FFFF"), Emission = Color.Hex("58B4C4") }.Make("foam"));

    /// <summary>Water in pools.</summary>
    public static Material Water => ContentStore.Shared("paint water", static () => new Surface { Water = true }.Make("water"));

    /// <summary>Water of lakes. It glows a little, so that it keeps its colour below a red sky.</summary>
    public static Material Lake =>
        ContentStore.Shared("paint lake", static () => new Surface { Water = true, Emission = Color.Hex("00535C") }.Make("lake"));

    public static Material Ice => ContentStore.Shared("paint ice", static () => new Surface
    {
        Light = SurfaceLight.BlinnPhong,
        Shininess = 0.6f,
        SkyReflection = new Color(0.16f, 0.16f, 0.16f),
        Emission = Color.Hex("002A38"),
    }.Make("ice"));

    public static Material Sea => ContentStore.Shared("paint sea", static () => new Surface { Water = true, Waves = true }.Make("sea"));

    /// <summary>Paint of things that float on the sea and move with the sea's waves.</summary>
    public static Material Floating => ContentStore.Shared("paint afloat", static () => new Surface { Waves = true }.Make("afloat"));

    public static Material Crowd => ContentStore.Shared("paint crowd", static () => new Surface { Crowd = true }.Make("crowd"));

    /// <summary>Paint of spectators who are darkened, so that the spectators in front of them stand out.</summary>
    public static Material ShadedCrowd =>
        ContentStore.Shared(
            "paint shaded crowd",
            static () => new Surface { Crowd = true, Color = Color.Hex("D6DAEE") }.Make("shaded crowd")
        );

    /// <summary>Paint of spectators in the dark, far from all lamps.</summary>
    public static Material NightCrowd =>
        ContentStore.Shared("paint night crowd", static () => new Surface { Crowd = true, Color = Moonlit }.Make("night crowd"));

    /// <summary>Paint of flags, leaves and birds, which move in the wind.</summary>
    public static Material Airy => ContentStore.Shared("paint airy", static () => new Surface { Wind = true }.Make("airy"));

    public static Material Gold => ContentStore.Shared("paint gold", static () => new Surface
    {
        Light = SurfaceLight.BlinnPhong,
        Shininess = 0.7f,
        Emission = new Color(0.22f, 0.13f, 0),
        SkyReflection = new Color(0.2f, 0.2f, 0.2f),
    }.Make("gold"));

    public static Material HeadLamp =>
        ContentStore.Shared("paint head lamp", static () => Surface.Lamp("head lamp", Color.Hex("FFEBB8"), 1.75f));

    public static Material TailLamp =>
        ContentStore.Shared("paint tail lamp", static () => Surface.Lamp("tail lamp", Color.Hex("E01020"), 0.9f));
}
