namespace GameContent;

/// <summary>Things that are only built at night: street lamps along the course and fireworks for take-off.</summary>
internal static class NightDecoration
{
    /// <summary>Time from take-off to the fireworks, in seconds.</summary>
    private const float FuseTime = 1.1f;

    /// <param name="to">Z coordinate where the course ends.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, float to)
    {
        NightThings.PutLanterns(s, scenery, 0, to);
        AddFireworks(s, scenery);
        // Add a lamp at the ramp's end. At take-off, the camera sees the front of the vehicle, which would otherwise be dark.
        var lamp = s.Object("Ramp lamp", scenery, new Vector3(0, 4.5f, -7)).Add<Light>();
        lamp.Kind = LightKind.Point;
        lamp.Range = 22;
        lamp.Color = Color.Hex("FFC27A");
        lamp.Intensity = 6;
    }

    /// <summary>
    /// Material of blocks of flats. Lit windows glow even by day. At night, the walls are dark, because they are far from all lamps.
    /// </summary>
    public static Material Walls => Daylight.IsNight ? FlatsWall.PaintInDark : FlatsWall.PaintAtNight;

    /// <summary>A block of flats at some distance from the course, with light in its windows.</summary>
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

    /// <summary>Adds stars that move along with the camera. Otherwise vehicles on long flights would come close to the stars.</summary>
    public static void AddStars(SceneBuilder s, SceneObject scenery) =>
        s.Put("Stars", NightThings.Stars, NightThings.Starlight, scenery).WithoutShadow().Add<SkyboxSphere>();

    /// <summary>
    /// Fireworks that start when the vehicle leaves the ramp. In the main edition, they burst above the ramp. Above the course, they would
    /// distract players from the rings that they should fly through.
    /// </summary>
    private static void AddFireworks(SceneBuilder s, SceneObject scenery)
    {
        if (Levels.IsProduct)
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
        start.eventDelay = FuseTime;
        return start;
    }

    /// <summary>
    /// Fireworks above the ramp at take-off. The camera then looks back at the ramp, and the sky beside the ramp is empty.
    /// </summary>
    /// <param name="side">The side of the ramp that the camera is on: 1 is right, -1 is left.</param>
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
