namespace GameContent;

/// <summary>
/// Crates that balloons carry, blue as none on the ground is. They burst out of a vehicle's way without slowing it, and on the
/// long road the balloons take it up.
/// </summary>
internal static class AirCrates
{
    private const float Size = 1.7f;
    private const float Mass = 14;

    /// <summary>Of their size: light is seen between them, or they are a wall.</summary>
    private const float Apart = 1.14f;

    /// <summary>Metres above who comes: his vehicle does not hide them.</summary>
    private const float Above = 1.3f;

    /// <summary>As a factor of a ring's: who has the choice sees what bursting them is worth.</summary>
    private const float Strength = 1.5f;

    // Metres: what is torn along, and how far before the crates it is seen that they lift.
    private static readonly Vector3 Reach = new(6, 7, 1.5f);
    private const float Before = 1.6f;

    public static void Hang(SceneBuilder s, FlightWay way, Vector3 at) => Build(s, way.AddStop(s, at));

    /// <summary>Metres from the eye: later the arrows would only cover the picture.</summary>
    private const float ReadUntil = 24;

    /// <param name="share">Of what bursting them does.</param>
    public static void Build(SceneBuilder s, SceneObject parent, float share = 1)
    {
        var bundle = s.Object("Crates", parent, new Vector3(0, Above, 0));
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
                new Vector3((i % 2 - 0.5f) * Size * Apart, (i / 2 - 1) * Size * Apart, i * 2 % 3 * 0.35f),
                new Vector3(0, i * 23 % 50 - 25, 0),
                Size
            );
            // Wider than it looks: nobody steers to the hand's breadth.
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
        if (!Levels.IsHere)
            return;
        var pass = AirThrow.Put(s, bundle, Reach);
        pass.strength = Strength * share;
        pass.advice = "aim_crates";
        pass.AddRush(s, Palette.Gold, Reach.X / 2);
        var sign = s.Object("Sign", bundle, new Vector3(0, 0, -Before));
        AirRing.AddLift(s, pass, sign);
        sign.Add<ClearView>().near = ReadUntil;
    }
}
