namespace GameContent;

/// <summary>
/// The sails of a huge windmill, which turn across the course. Vehicles can fly through rings between the sails, and the canvas tears
/// when it is hit.
/// </summary>
internal static class WindWheel
{
    private const float Mass = 5;

    /// <summary>Speed of rotation, in radians per second.</summary>
    private const float TurnSpeed = 0.7f;

    /// <summary>Distance from the hub to a ring, in metres.</summary>
    private const float RingDistance = 8.4f;

    public static void Put(SceneBuilder s, SceneObject stop)
    {
        s.Put("Mast", GaleThings.Mast, Paints.Matte, stop);
        var wheel = s.Put("Wheel", GaleThings.Spars, Paints.Matte, stop, default, new Vector3(0, 0, Chance.Range(0, 90f)));
        var turn = wheel.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitZ;
        turn.angleSpeed = TurnSpeed;
        for (var i = 0; i < 4; i++)
        {
            var sail = s.Object("Sail", wheel, default, new Vector3(0, 0, i * 90));
            var cloth = new List<KinematicRigid>();
            for (var row = 0; row < 3; row++)
            {
                var piece = s.Put("Canvas", GaleThings.Canvas(i + row), Paints.Matte, sail, new Vector3(1.7f, 4 + row * 3.6f, 0));
                piece.AddSolid(new Vector3(3, 3.4f, 0.4f));
                piece.AddBody(Mass);
                var prop = piece.Add<KinematicRigid>();
                prop.ignoreCollisionsWithCar = true;
                prop.addCarVelocityMultiplier = 0.5f;
                prop.pointsToAdd = new PointsRange(15, 15);
                prop.relatedKinematics = cloth;
                cloth.Add(prop);
            }
            var gap = s.Object(
                "Gap",
                wheel,
                new Vector3(MathF.Sin((i + 0.6f) * MathF.PI / 2), MathF.Cos((i + 0.6f) * MathF.PI / 2), 0) * RingDistance
            );
            AirRing.Build(s, gap, new AirPlace(0));
        }
        wheel.Add<ClearView>().near = 9;
    }
}
