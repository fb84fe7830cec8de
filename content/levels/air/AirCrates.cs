namespace GameContent;

/// <summary>
/// Bundles of crates that hang from balloons. Vehicles burst through them without losing speed, and in the main edition the balloons lift
/// the vehicle. The crates are blue, unlike crates on the ground.
/// </summary>
internal static class AirCrates
{
    private const float Size = 1.7f;
    private const float Mass = 14;

    /// <summary>Distance between the crates, relative to their size. Without gaps they would look like a wall.</summary>
    private const float Spacing = 1.14f;

    /// <summary>Height of the crates above the flight path in metres, so that the vehicle doesn't hide them.</summary>
    private const float HeightAbovePath = 1.3f;

    /// <summary>
    /// How strongly crates push a vehicle on, as a multiple of a ring's push. It is more than 1, to reward players who steer to the crates.
    /// </summary>
    private const float ThrowStrength = 1.5f;

    /// <summary>Size of the zone that throws the vehicle, in metres.</summary>
    private static readonly Vector3 ThrowZone = new(6, 7, 1.5f);

    /// <summary>Distance of the arrows in front of the crates, in metres.</summary>
    private const float ArrowOffset = 1.6f;

    public static void AddTo(SceneBuilder s, FlightStops flight, Vector3 at) => Build(s, flight.AddStop(s, at));

    /// <summary>
    /// Distance to the camera within which the arrows disappear, in metres. Any closer, they would cover the frame.
    /// </summary>
    private const float ArrowHideDistance = 24;

    /// <param name="strengthFactor">Factor for the push that a vehicle gets when it flies through the crates.</param>
    public static void Build(SceneBuilder s, SceneObject parent, float strengthFactor = 1)
    {
        var bundle = s.Object("Crates", parent, new Vector3(0, HeightAbovePath, 0));
        var balloons = s.Put("Balloons", AirThings.Balloons, Paints.Gloss, bundle, new Vector3(0, 2 * Size, 0), default, 0.7f);
        var rising = balloons.Add<Rising>();
        rising.Enabled = false;
        var crates = new List<KinematicRigid>();
        for (var i = 0; i < 6; i++)
        {
            var crate = s.Put(
                "Crate",
                Things.BlueCrate,
                Paints.Matte,
                bundle,
                new Vector3((i % 2 - 0.5f) * Size * Spacing, (i / 2 - 1) * Size * Spacing, i * 2 % 3 * 0.35f),
                new Vector3(0, i * 23 % 50 - 25, 0),
                Size
            );
            // Make the trigger wider than the visible crate, because players can't steer exactly enough to hit the crate itself.
            crate.Add<BoxCollider>().Size = new Vector3(2.6f, 1.6f, 1);
            crate.AddBody(Mass);
            var prop = crate.Add<KinematicRigid>();
            prop.ignoreCollisionsWithCar = true;
            prop.addCarVelocityMultiplier = 0.55f + i % 3 * 0.12f;
            prop.pointsToAdd = new PointsRange(8, 8);
            prop.relatedKinematics = crates;
            prop.TriggerEnteredEvent.Bind(rising, static r => r.Enabled = true);
            crates.Add(prop);
        }
        if (!Levels.IsProduct)
            return;
        var pass = AirThrow.Put(s, bundle, ThrowZone);
        pass.strength = ThrowStrength * strengthFactor;
        pass.advice = "aim_crates";
        pass.AddRush(s, Palette.Gold, ThrowZone.X / 2);
        var sign = s.Object("Sign", bundle, new Vector3(0, 0, -ArrowOffset));
        AirRing.AddLift(s, pass, sign);
        sign.Add<ClearView>().near = ArrowHideDistance;
    }
}
