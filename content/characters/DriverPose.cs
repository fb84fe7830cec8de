namespace GameContent;

/// <summary>Poses of the driver: Euler angles in degrees for each limb, in the order of his bones.</summary>
internal static class DriverPose
{
    /// <summary>The driver has his hands on the wheel.</summary>
    public static readonly Vector3[] Sit = Make(
        new(-8, 0, 0),
        new(4, 0, 0),
        new(4, 0, 0),
        new(-42, 0, 6),
        new(-52, 0, 0),
        new(-82, 0, -4),
        new(68, 0, 0)
    );

    /// <summary>The driver is pressed into his seat.</summary>
    public static readonly Vector3[] LeanBack = Make(
        new(-14, 0, 0),
        new(-8, 0, 0),
        new(10, 0, 0),
        new(-58, 0, 8),
        new(-20, 0, 0),
        new(-76, 0, -4),
        new(60, 0, 0)
    );

    /// <summary>Pose in a bathtub: both arms thrown up, one higher than the other.</summary>
    public static readonly Vector3[] Bathe = new BodyPose
    {
        Hips = new(-10, 0, 0), Chest = new(-2, 0, 4), Head = new(4, 0, -6),
        LeftArm = new(-10, 0, -112), LeftForeArm = new(-10, 0, -20), LeftLeg = new(-86, 0, -6), LeftTibia = new(60, 0, 0),
        RightArm = new(-10, 0, -138), RightForeArm = new(-10, 0, -16), RightLeg = new(-86, 0, -6), RightTibia = new(60, 0, 0),
    }.Limbs;

    public static readonly Vector3[] Duck = Make(
        new(-6, 0, 0),
        new(18, 0, 0),
        new(-12, 0, 0),
        new(-52, 0, 10),
        new(-60, 0, 0),
        new(-86, 0, -4),
        new(74, 0, 0)
    );

    /// <summary>The driver sits with both hands in the air.</summary>
    public static readonly Vector3[] Cheer = Make(
        new(-8, 0, 0),
        new(-6, 0, 0),
        new(-16, 0, 0),
        new(-150, 0, 16),
        new(-14, 0, 0),
        new(-82, 0, -8),
        new(68, 0, 0)
    );

    /// <summary>The driver flies head first through the air, arms ahead.</summary>
    public static readonly Vector3[] Dive = Make(
        new(112, 0, 0),
        new(-8, 0, 0),
        new(-34, 0, 0),
        new(-145, 0, 14),
        new(-8, 0, 0),
        new(12, 0, -8),
        new(16, 0, 0)
    );

    public static readonly Vector3[] Paddle = Make(
        new(112, 0, 0),
        new(4, 0, 0),
        new(-30, 0, 0),
        new(-110, 0, 50),
        new(-30, 0, 0),
        new(-14, 0, -14),
        new(44, 0, 0)
    );

    /// <summary>The driver spreads all his limbs.</summary>
    public static readonly Vector3[] Star = Make(
        new(0, 0, 0),
        new(0, 0, 0),
        new(0, 0, 0),
        new(0, 0, -110),
        new(-4, 0, 0),
        new(0, 0, -34),
        new(4, 0, 0)
    );

    /// <summary>The driver is upright, with both arms raised.</summary>
    /// <param name="arm">How far each arm is raised, in degrees. 0 is a hanging arm.</param>
    public static Vector3[] ArmsUp(float arm, float foreArm) =>
        Make(new(0, 0, 0), new(-8, 0, 0), new(-14, 0, 0), new(0, 0, -arm), new(0, 0, foreArm - 60), new(0, 0, -16), new(4, 0, 0));

    /// <summary>Pose with one hand on the hip and the other hand raised.</summary>
    public static Vector3[] Fist(float foreArm)
    {
        var pose = Make(new(0, 0, 0), new(12, 0, 0), new(-10, 0, 0), new(10, 0, -52), new(0, 0, 100), new(0, 0, -16), new(4, 0, 0));
        pose[DriverBody.RightArm] = new(-120, 0, 20);
        pose[DriverBody.RightArm + 1] = new(foreArm, 0, 0);
        return pose;
    }

    /// <summary>Pose in the driver's seat, leaning to the left by the given angle in degrees.</summary>
    public static Vector3[] Leaning(float lean)
    {
        Vector3[] pose = [.. Sit];
        pose[DriverBody.Hips].Z += lean * 0.4f;
        pose[DriverBody.Chest].Z += lean;
        pose[DriverBody.Head].Z -= lean * 0.5f;
        return pose;
    }

    // Makes a pose from the angles of the left arm and leg. The right ones mirror them.
    private static Vector3[] Make(Vector3 hips, Vector3 chest, Vector3 head, Vector3 arm, Vector3 foreArm, Vector3 leg, Vector3 tibia)
    {
        Vector3[] left = [arm, foreArm, new(8, 0, 0), leg, tibia, new(10, 0, 0)];
        return [hips, chest, head, .. left, .. Array.ConvertAll(left, static euler => euler with { Y = -euler.Y, Z = -euler.Z })];
    }

    public static void Take(Transform[] bones, Vector3[] pose)
    {
        for (var i = 0; i < bones.Length; i++)
            bones[i].LocalEuler = pose[i];
    }
}
