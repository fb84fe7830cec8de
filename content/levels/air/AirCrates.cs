namespace GameContent;

/// <summary>Crates that balloons carry. They burst out of a vehicle's way without slowing it.</summary>
internal static class AirCrates
{
    private const float Size = 1.25f;
    private const float Mass = 14;

    public static void Build(SceneBuilder s, SceneObject parent)
    {
        var bundle = s.Object("Crates", parent);
        var balloons = s.Put("Balloons", AirThings.Balloons, Paints.Gloss, bundle, new Vector3(0, 2 * Size, 0));
        var rising = balloons.Add<Rising>();
        rising.Enabled = false;
        var crates = new List<KinematicRigid>();
        for (var i = 0; i < 6; i++)
        {
            var crate = s.Put("Crate", Things.Crate, Paints.Matte, bundle, new Vector3((i % 2 - 0.5f) * Size * 1.04f, (i / 2 - 1) * Size, i % 3 * 0.1f), new Vector3(0, i * 5 % 13, 0), Size);
            // Wider than it looks: nobody steers to the hand's breadth.
            crate.Add<BoxCollider>().Size = new Vector3(2.6f, 1.6f, 1);
            crate.AddBody(Mass);
            var prop = crate.Add<KinematicRigid>();
            (prop.ignoreCollisionsWithCar, prop.addCarVelocityMultiplier) = (true, 0.55f + i % 3 * 0.12f);
            prop.pointsToAdd = new PointsRange(8, 8);
            prop.relatedKinematics = crates;
            prop.TriggerEnteredEvent.Bind(rising, static r => r.Enabled = true);
            crates.Add(prop);
        }
    }
}
