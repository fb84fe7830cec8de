/*
 * Holds limb angles, in degrees, for two styles of flight, as data for DriverFigure. That class
 * picks the Held or Loose pair by the finger, swings between its two ends along a cosine over
 * Period, and uses Reaching for both ends when a catch is near. Entry i of an array turns bone i,
 * so the arrays and the bones must have the same order. Static fields are set from top to bottom,
 * so the private poses must stay above Swimmer and Glider, which read them.
 */
namespace GameContent;

/// <summary>How a driver moves in the air: he goes from one pose to the other and back.</summary>
/// <param name="Held">While the finger is down.</param>
/// <param name="Loose">While it is up.</param>
/// <param name="Reaching">Shortly before what he wants to catch.</param>
/// <param name="Period">Seconds.</param>
internal sealed record AirPoses((Vector3[] From, Vector3[] To) Held, (Vector3[] From, Vector3[] To) Loose, Vector3[] Reaching, float Period)
{
    private static readonly FighterPose Rocket = new()
    {
        Hips = new(34, 0, 0), Chest = new(-6, 0, 0), Head = new(-26, 0, 0),
        RightArm = new(-168, 0, -6), LeftArm = new(30, 0, -34), LeftForeArm = new(-20, 0, 0),
        RightLeg = new(14, 0, -6), RightTibia = new(14, 0, 0), LeftLeg = new(-62, 0, -10), LeftTibia = new(88, 0, 0),
    };

    private static readonly FighterPose Stretched = new()
    {
        Hips = new(64, 0, 0), Chest = new(-10, 0, 0), Head = new(-44, 0, 0),
        LeftArm = new(-158, 0, -14), RightArm = new(-158, 0, -14), LeftLeg = new(8, 0, -8), RightLeg = new(8, 0, -8),
    };

    /// <summary>
    /// Hips, chest and head come from Stretched, so in a stroke between the two the trunk keeps its
    /// angles while arms and legs are drawn in. Move this above Stretched and it would copy a pose
    /// that is not set yet.
    /// </summary>
    private static readonly FighterPose Drawn = Stretched with
    {
        LeftArm = new(-50, 0, -84),
        RightArm = new(-50, 0, -84),
        LeftForeArm = new(-30, 0, 0),
        RightForeArm = new(-30, 0, 0),
        LeftLeg = new(-58, 0, -42),
        RightLeg = new(-58, 0, -42),
        LeftTibia = new(104, 0, 0),
        RightTibia = new(104, 0, 0),
    };

    private static readonly FighterPose Gliding = new()
    {
        Hips = new(56, 0, 0), Chest = new(-10, 0, 0), Head = new(-40, 0, 0),
        LeftArm = new(-14, 0, -92), RightArm = new(-14, 0, -92), LeftLeg = new(16, 0, -14), RightLeg = new(-14, 0, -14), RightTibia = new(26, 0, 0),
    };

    /// <summary>His legs go on as if there were ground below him.</summary>
    private static readonly FighterPose Running = new()
    {
        Hips = new(24, 0, 0), Chest = new(4, 10, 0), Head = new(-14, 0, 0),
        LeftArm = new(-130, 0, -34), RightArm = new(-60, 0, -60), LeftLeg = new(-72, 0, -6), LeftTibia = new(62, 0, 0), RightLeg = new(36, 0, -6), RightTibia = new(48, 0, 0),
    };

    /// <summary>In no hurry: nothing pulls him down.</summary>
    public static readonly AirPoses Swimmer = new(
        (Rocket.Limbs, (Rocket with { LeftArm = new(10, 0, -60), LeftLeg = new(-40, 0, -10), RightTibia = new(34, 0, 0) }).Limbs),
        (Stretched.Limbs, Drawn.Limbs),
        (Rocket with { LeftArm = new(-140, 0, -30), RightArm = new(-140, 0, -30), RightLeg = new(-30, 0, -10), RightTibia = new(80, 0, 0) }).Limbs,
        1.3f);

    /// <summary>
    /// The second pose of each pair mirrors the first by swapping left and right. Gliding sets no
    /// LeftTibia, so RightTibia has to be reset here, or the copy would keep its 26 degrees and
    /// both knees would bend. With a period of 0.6 the mirrored pose is reached after 0.3 seconds.
    /// </summary>
    public static readonly AirPoses Glider = new(
        (Gliding.Limbs, (Gliding with { LeftLeg = Gliding.RightLeg, LeftTibia = Gliding.RightTibia, RightLeg = Gliding.LeftLeg, RightTibia = default }).Limbs),
        (Running.Limbs, (Running with { Chest = new(4, -10, 0), LeftArm = Running.RightArm, RightArm = Running.LeftArm, LeftLeg = Running.RightLeg, LeftTibia = Running.RightTibia, RightLeg = Running.LeftLeg, RightTibia = Running.LeftTibia }).Limbs),
        Gliding.Limbs,
        0.6f);
}
