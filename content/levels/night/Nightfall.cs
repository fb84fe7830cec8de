namespace GameContent;

/// <summary>What people put up where it is night: lamps along the way, and rockets for whoever leaps.</summary>
internal static class Nightfall
{
    /// <summary>Seconds until rockets burst.</summary>
    private const float Fuse = 1.1f;

    /// <param name="to">The way ends there.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, float to)
    {
        NightThings.PutLanterns(s, scenery, 0, to);
        AddFireworks(s, scenery);
        // For the leap: the vehicle's own lamps look the other way.
        var lamp = s.Object("Ramp lamp", scenery, new Vector3(0, 4.5f, -7)).Add<Light>();
        lamp.Kind = LightKind.Point;
        lamp.Range = 22;
        lamp.Color = Color.Hex("FFC27A");
        lamp.Intensity = 6;
    }

    /// <summary>Of flats. Who comes again may find the same place by day.</summary>
    public static Material Walls => Daylight.IsNight ? FlatsWall.PaintInDark : FlatsWall.PaintAtNight;

    /// <summary>A block at some distance from the way, with light in its windows. It may stand in a lake.</summary>
    public static void PutFlats(SceneBuilder s, SceneObject scenery, int kind, int side, float z) =>
        s.Put(
            "Flats",
            SiteThings.Flats(kind),
            Walls,
            scenery,
            new Vector3(side * (54 + kind % 3 * 6), -1, z),
            new Vector3(0, side * -90, 0),
            1.2f
        );

    /// <summary>Travels along, or those who fly far would come close to it.</summary>
    public static void AddStars(SceneBuilder s, SceneObject scenery) =>
        s.Put("Stars", NightThings.Stars, NightThings.Starlight, scenery).WithoutShadow().Add<SkyboxSphere>();

    /// <summary>
    /// Lit at the lip, they burst a second after that. On the long road the sky over the flight is left to rings of light.
    /// </summary>
    private static void AddFireworks(SceneBuilder s, SceneObject scenery)
    {
        if (Levels.IsHere)
        {
            AddSalute(s, scenery, Standpoints.JumpSide);
            return;
        }
        const float from = 2;
        var start = AddLighter(s, scenery, from);
        for (var i = 0; i < 6; i++)
        {
            var rocket = s.Put(
                "Rocket",
                NightThings.Rocket(i),
                Paints.Gloss,
                scenery,
                new Vector3((i % 2 * 2 - 1) * (15 + i), 1.4f, from + 60 + i * 12),
                new Vector3(-86, i * 60, 0),
                1.4f
            );
            var body = rocket.AddBody(2);
            body.Kinematic = true;
            start.TriggerEnteredEvent.Bind(body, static b => b.Kinematic = false);
            start.TriggerEnteredEvent.Bind(rocket.Add<ForceApplier>(), static (f, speed) => f.ApplyForwardForce(speed), 26f + i % 3 * 4);
            var burst = AddBurst(s, rocket, i);
            start.TriggerEnteredEventWithDelay.Bind(burst, static b => b.SetActive(true));
            start.TriggerEnteredEventWithDelay.Bind(rocket.Get<MeshRenderer>()!, static r => r.Enabled = false);
        }
    }

    private static TriggerEvent AddLighter(SceneBuilder s, SceneObject scenery, float z)
    {
        var lighter = s.Object("Lighter", scenery, new Vector3(0, 28, z));
        lighter.AddZone(new Vector3(30, 60, 1));
        var start = lighter.Add<TriggerEvent>();
        start.layerMask = Layers.Mask("Car");
        start.eventDelay = Fuse;
        return start;
    }

    /// <summary>Over the ramp, for who leaps off it: the eye looks back then, and beside the deck the sky is free.</summary>
    /// <param name="side">Of the ramp, where the eye stands: 1 is the right.</param>
    public static void AddSalute(SceneBuilder s, SceneObject scenery, float side)
    {
        var start = AddLighter(s, scenery, 2);
        ReadOnlySpan<Vector3> places = [new(13, 27, -45), new(28, 20, -60), new(20, 45, -90)];
        for (var i = 0; i < places.Length; i++)
        {
            var burst = AddBurst(s, s.Object("Salute", scenery, places[i] * new Vector3(side, 1, 1), scale: new Vector3(2)), i);
            start.TriggerEnteredEvent.Bind(burst, static b => b.SetActive(true));
        }
    }

    private static SceneObject AddBurst(SceneBuilder s, SceneObject parent, int kind)
    {
        var burst = s.Object("Burst", parent);
        PartyLooks
            .Starburst(
                burst,
                (kind % 3) switch
                {
                    0 => Palette.Cyan,
                    1 => Palette.Yellow,
                    _ => Palette.Pink,
                }
            )
            .PlayOnActivation = true;
        burst.SetActive(false);
        burst.Add<SelfDestruct>().selfdestruct_in = 5;
        return burst;
    }
}
