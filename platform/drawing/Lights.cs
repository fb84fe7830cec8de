namespace Stage;

/// <summary>The active lights, in the format for the shaders.</summary>
internal static class Lights
{
    private static readonly List<Light> Switched = [];

    /// <summary>Ambient light from above when the scene's ambient colour is neutral.</summary>
    private static readonly Vector4 Sky = new Vector4(0.50f, 0.66f, 0.95f, 0) * 0.72f;

    /// <summary>Ambient light from below when the scene's ambient colour is neutral.</summary>
    private static readonly Vector4 Ground = new Vector4(0.40f, 0.36f, 0.28f, 0) * 0.72f;

    /// <summary>
    /// Factor that makes the sky brighter. Without it, the sky would look grey, because all light is dimmed before it is shown.
    /// </summary>
    private const float SkyBrightness = 1.45f;

    /// <summary>A lamp becomes weaker when the camera is more than this many metres outside its range.</summary>
    private const float FullLight = 5;

    /// <summary>
    /// When the camera is this many metres outside a lamp's range, the lamp is only visible as a reflection on wet ground.
    /// </summary>
    private const float NoLight = 17;

    /// <summary>
    /// Value for a lamp that lights nothing. The shader expects 1 divided by the squared range, so this large number means a range of
    /// almost 0.
    /// </summary>
    private const float Unlit = 1e9f;

    public static void Add(Light light)
    {
        var at = Switched.Count;
        while (at > 0 && Switched[at - 1].Serial > light.Serial)
            at--;
        Switched.Insert(at, light);
    }

    public static void Remove(Light light) => Switched.Remove(light);

    /// <summary>
    /// The first sun of the active scene, or else of any other scene. Only this one is used, so that nothing is lit by two suns.
    /// </summary>
    public static Light? Sun
    {
        get
        {
            Light? other = null;
            for (var i = 0; i < Switched.Count; i++)
            {
                var light = Switched[i];
                if (light.Kind != LightKind.Directional)
                    continue;
                if (ReferenceEquals(light.Owner.Home, Scenes.Active))
                    return light;
                other ??= light;
            }
            return other;
        }
    }

    public static void Fill(ref FrameValues values, in View view, Color clear)
    {
        var lighting = SceneLighting.Current;
        var sun = Sun;
        values.SunDirection = new Vector4(sun?.Transform.Forward ?? -Vector3.UnitY, 0);
        values.SunLight = sun is null ? default : MaterialLook.ToLight(sun.Color) * sun.Intensity;
        var ambient = lighting.Ambient * (1 / SceneLighting.NeutralAmbient.R);
        values.SkyLight = Sky * (Vector4)ambient;
        values.GroundLight = Ground * (Vector4)ambient;

        var sky = lighting.Sky.OrNone();
        if (sky is { Info.Kind: ShaderKind.Sky })
        {
            values.SkyLow = MaterialLook.ToLight(sky.GetColor("_Horizon")) * SkyBrightness;
            values.SkyMiddle = MaterialLook.ToLight(sky.GetColor("_Middle")) * SkyBrightness;
            values.SkyTop = MaterialLook.ToLight(sky.GetColor("_Top")) * SkyBrightness;
        }
        else
        {
            values.SkyLow = values.SkyMiddle = values.SkyTop = ToneCurve.LightOf(sky?.Color ?? clear);
        }

        var length = lighting.FogEnd - lighting.FogStart;
        values.Fog = length > 0
            ? new Vector4(lighting.FogStart, 1 / length, lighting.Fog ? 1 : 0, 0)
            : new Vector4(lighting.FogEnd, 1e6f, lighting.Fog ? 1 : 0, 0);
        // A white fog colour means that fog takes the colour of the sky.
        if (lighting.FogColor is { R: >= 1, G: >= 1, B: >= 1 })
        {
            values.FogLow = values.SkyLow;
            values.FogMiddle = values.SkyMiddle;
            values.FogTop = values.SkyTop;
        }
        else
            values.FogLow = values.FogMiddle = values.FogTop = MaterialLook.ToLight(lighting.FogColor);
        var (seen, lit) = FillLamps(ref values, view);
        values.Time = new Vector4((float)(Time.RealNow % 3600), seen, lit, 0);
        FillRows(ref values);
    }

    /// <summary>
    /// Selects the nearest lamps that light something visible. Their number is limited, because each lamp costs time in every pixel.
    /// </summary>
    /// <returns>The number of lamps, and how many of them are near enough to light their surroundings.</returns>
    private static (int Seen, int Lit) FillLamps(ref FrameValues values, in View view)
    {
        Span<float> distances = stackalloc float[FrameValues.Lamps];
        var count = 0;
        for (var i = 0; i < Switched.Count; i++)
        {
            var light = Switched[i];
            if (light.Kind != LightKind.Point || light.Intensity <= 0)
                continue;
            var place = light.Transform.Position;
            var range = Math.Max(light.Range, 0.01f);
            // The box also includes the lamp's reflection in wet ground.
            var reach = new Vector3(range, range + Math.Abs(place.Y), range);
            if (!view.Sees(new Bounds(place with { Y = 0 }, 2 * reach)))
                continue;
            var distance = Vector3.DistanceSquared(place, view.CameraPosition);
            var at = count < FrameValues.Lamps ? count++ : FrameValues.Lamps;
            for (; at > 0 && distances[at - 1] > distance; at--)
            {
                if (at == FrameValues.Lamps)
                    continue;
                distances[at] = distances[at - 1];
                values.LampPlaces[at] = values.LampPlaces[at - 1];
                values.LampLights[at] = values.LampLights[at - 1];
            }
            if (at == FrameValues.Lamps)
                continue;
            distances[at] = distance;
            var lit = range * (1 - Maths.InverseLerp(range + FullLight, range + NoLight, MathF.Sqrt(distance)));
            values.LampPlaces[at] = new Vector4(place, lit > 0 ? 1 / (lit * lit) : Unlit);
            values.LampLights[at] = (MaterialLook.ToLight(light.Color) * light.Intensity) with { W = light.Radius };
        }
        var near = count;
        while (near > 0 && values.LampPlaces[near - 1].W == Unlit)
            near--;
        return (count, near);
    }

    /// <summary>Writes the values of the first active row of lamps, which the shaders read.</summary>
    private static void FillRows(ref FrameValues values)
    {
        for (var i = 0; i < Switched.Count; i++)
        {
            var light = Switched[i];
            if (light.Kind != LightKind.Rows)
                continue;
            var place = light.Transform.Position;
            values.Rows = new Vector4(Math.Abs(place.X), place.Y, light.Apart, 1);
            values.RowLight = (MaterialLook.ToLight(light.Color) * light.Intensity) with { W = 1 / (light.Range * light.Range) };
            return;
        }
    }

    public static void Reset() => Switched.Clear();
}
