namespace Stage;

/// <summary>Distributes the mass of a vehicle over its wheels so that it stands level.</summary>
internal static class WheelLoads
{
    private const float MinShare = 0.01f;

    public static float Of(Body body, WheelCollider wheel)
    {
        if (!IsOn(wheel))
            return 0;
        Solve(body, out var y);
        return Load(body, wheel, y);
    }

    public static bool IsOn(WheelCollider wheel) => wheel.Enabled && (wheel.Owner.Active || wheel.Owner.UnderConstruction);

    /// <summary>
    /// Calculates the loads of the wheels. The result <paramref name="y"/> gives the load of a wheel at the position (x, z), relative to
    /// the centre of mass: y.X + y.Y * x + y.Z * z.
    /// </summary>
    public static void Solve(Body body, out Vector3 y)
    {
        float count = 0, sumX = 0, sumZ = 0, xx = 0.001f, zz = 0.001f, xz = 0;
        foreach (var wheel in body.Wheels)
        {
            if (!IsOn(wheel))
                continue;
            var place = Place(body, wheel);
            count++;
            sumX += place.X;
            sumZ += place.Z;
            xx += place.X * place.X;
            zz += place.Z * place.Z;
            xz += place.X * place.Z;
        }
        // The loads must add up to the body's mass and balance each other. This gives three linear equations for the components of the
        // result `y`, solved with Cramer's rule.
        var a = xx * zz - xz * xz;
        var b = xz * sumZ - sumX * zz;
        var c = sumX * xz - xx * sumZ;
        y = new Vector3(a, b, c) * (body.Mass / (count * a + sumX * b + sumZ * c));
    }

    public static float Load(Body body, WheelCollider wheel, Vector3 y)
    {
        var place = Place(body, wheel);
        return Math.Max(y.X + y.Y * place.X + y.Z * place.Z, body.Mass * MinShare);
    }

    private static Vector3 Place(Body body, WheelCollider wheel) =>
        Vector3.Transform(wheel.Transform.Position - body.Transform.Position, Quaternion.Conjugate(body.Transform.Rotation))
        - body.FrameCenter;
}
