namespace GameContent;

/// <summary>What people put up where it is night: lamps along the way, and rockets for whoever leaps.</summary>
internal static class Nightfall
{
    /// <summary>Seconds until rockets burst.</summary>
    private const float Fuse = 1.1f;

    /// <summary>Metres from there to who sees it: nearer to the eye there would be only streaks.</summary>
    private const float BeforeEye = 45;

    /// <param name="to">The way ends there.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, float to)
    {
        NightThings.PutLanterns(s, scenery, 0, to);
        AddFireworks(s, scenery, FlightWay.SpeedTo(to));
        // For the leap: the vehicle's own lamps look the other way.
        var lamp = s.Object("Ramp lamp", scenery, new Vector3(0, 4.5f, -7)).Add<Light>();
        (lamp.Kind, lamp.Range, lamp.Color, lamp.Intensity) = (LightKind.Point, 22, Color.Hex("FFC27A"), 6);
    }

    /// <summary>Of flats. Who comes again may find the same place by day.</summary>
    public static Material Walls => Daylight.IsNight ? FlatsWall.PaintInDark : FlatsWall.PaintAtNight;

    /// <summary>A block at some distance from the way, with light in its windows.</summary>
    public static void PutFlats(SceneBuilder s, SceneObject scenery, int kind, int side, float z) =>
        s.Put("Flats", SiteThings.Flats(kind), Walls, scenery, new Vector3(side * (54 + kind % 3 * 6), 0, z), new Vector3(0, side * -90, 0), 1.2f);

    /// <summary>Travels along, or those who fly far would come close to it.</summary>
    public static void AddStars(SceneBuilder s, SceneObject scenery) =>
        s.Put("Stars", NightThings.Stars, NightThings.Starlight, scenery).WithoutShadow().Add<SkyboxSphere>();

    /// <summary>Lit at the lip, they burst a second after that. On the long road they are few, and far off on the side that the vehicle is seen on: nothing is before the target.</summary>
    /// <param name="speed">Metres a second of who comes by.</param>
    private static void AddFireworks(SceneBuilder s, SceneObject scenery, float speed)
    {
        const float from = 2;
        var isHere = Levels.IsHere;
        var ahead = isHere ? speed * Fuse + BeforeEye : 60;
        var lighter = s.Object("Lighter", scenery, new Vector3(0, 28, from));
        lighter.AddZone(new Vector3(30, 60, 1));
        var start = lighter.Add<TriggerEvent>();
        (start.layerMask, start.eventDelay) = (Layers.Mask("Car"), Fuse);
        for (var i = 0; i < (isHere ? 3 : 6); i++)
        {
            var aside = isHere ? -20 - i * 8 : (i % 2 * 2 - 1) * (15 + i);
            var rocket = s.Put("Rocket", NightThings.Rocket(i), Paints.Gloss, scenery, new Vector3(aside, 1.4f, from + ahead + i * (isHere ? 24 : 12)), new Vector3(-86, i * 60, 0), 1.4f);
            var body = rocket.AddBody(2);
            body.Kinematic = true;
            start.TriggerEnteredEvent.Bind(body, static b => b.Kinematic = false);
            start.TriggerEnteredEvent.Bind(rocket.Add<ForceApplier>(), static (f, speed) => f.ApplyForwardForce(speed), 26f + i % 3 * 4);
            var burst = s.Object("Burst", rocket);
            PartyLooks.Starburst(burst, (i % 3) switch { 0 => Palette.Cyan, 1 => Palette.Yellow, _ => Palette.Pink }).PlayOnActivation = true;
            burst.SetActive(false);
            start.TriggerEnteredEventWithDelay.Bind(burst, static b => b.SetActive(true));
            start.TriggerEnteredEventWithDelay.Bind(rocket.Get<MeshRenderer>()!, static r => r.Enabled = false);
            burst.Add<SelfDestruct>().selfdestruct_in = 5;
        }
    }
}
