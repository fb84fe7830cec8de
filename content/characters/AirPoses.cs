namespace GameContent;

/// <summary>
/// Poses of a character who flies without a vehicle. They come in pairs: he moves from the first pose to the second and back.
/// </summary>
internal sealed class AirPoses
{
    /// <summary>
    /// How far the character is turned to the right, in degrees, so that the camera sees his side while he flies to a target on the right.
    /// </summary>
    private const float SideTurn = 46;

    private static readonly BodyPose Rocket = new()
    {
        Hips = new(46, SideTurn, 0), Chest = new(-6, 0, 0), Head = new(-30, 0, 0),
        RightArm = new(-168, 0, -6), LeftArm = new(30, 0, -34), LeftForeArm = new(-20, 0, 0),
        RightLeg = new(14, 0, -6), RightTibia = new(14, 0, 0), LeftLeg = new(-62, 0, -10), LeftTibia = new(88, 0, 0),
    };

    /// <summary>Both arms point backward, so that they don't hide the place where the character will land.</summary>
    private static readonly BodyPose Sinking = new()
    {
        Hips = new(68, SideTurn, 0), Chest = new(-10, 0, 0), Head = new(-46, 0, 0),
        LeftArm = new(30, 0, -52), RightArm = new(30, 0, -52), LeftForeArm = new(-12, 0, 0), RightForeArm = new(-12, 0, 0),
        LeftLeg = new(8, 0, -10), RightLeg = new(-22, 0, -10), RightTibia = new(52, 0, 0),
    };

    private static readonly BodyPose Soaring = new()
    {
        Hips = new(56, SideTurn, 0),
        Chest = new(-10, 0, 0),
        Head = new(-40, 0, 0),
        LeftArm = new(-14, 0, -92),
        RightArm = new(-14, 0, -92),
        LeftLeg = new(16, 0, -14),
        RightLeg = new(-14, 0, -14),
        RightTibia = new(26, 0, 0),
    };

    /// <summary>
    /// The character flies head first, one fist ahead and one knee drawn up. He is turned so that the camera sees him from head to foot.
    /// </summary>
    private static readonly BodyPose Diving = new()
    {
        Hips = new(62, SideTurn, 0), Chest = new(-12, 0, 0), Head = new(-40, 0, 0),
        RightArm = new(-166, 0, -10), LeftArm = new(24, 0, -58), LeftForeArm = new(-14, 0, 0),
        RightLeg = new(12, 0, -10), RightTibia = new(10, 0, 0), LeftLeg = new(-58, 0, -12), LeftTibia = new(92, 0, 0),
    };

    /// <summary>The character is bent backward by a hit, with his limbs trailing behind.</summary>
    private static readonly BodyPose Flung = new()
    {
        Hips = new(-16, 24, 8),
        Chest = new(-18, 0, 6),
        Head = new(-8, -16, 10),
        LeftArm = new(-20, 0, -112),
        LeftForeArm = new(-24, 0, 0),
        LeftLeg = new(10, 0, -30),
        LeftTibia = new(34, 0, 0),
        LeftFoot = new(16, 0, 0),
        RightArm = new(-30, 0, -150),
        RightForeArm = new(-30, 0, 0),
        RightLeg = new(-70, 0, -24),
        RightTibia = new(84, 0, 0),
        RightFoot = new(-10, 0, 0),
    };

    /// <summary>
    /// The character flies with one fist ahead and one knee drawn up. His other limbs trail behind, and he looks at the camera.
    /// </summary>
    private static readonly BodyPose Heroic = new()
    {
        Hips = new(6, 34, 0), Chest = new(-6, 6, 6), Head = new(-4, -30, -8),
        RightArm = new(-142, 0, -26), RightForeArm = new(-4, 0, 0),
        LeftArm = new(36, 0, -48), LeftForeArm = new(-34, 0, 0),
        RightLeg = new(-92, 0, -14), RightTibia = new(104, 0, 0), RightFoot = new(20, 0, 0),
        LeftLeg = new(16, 0, -10), LeftTibia = new(16, 0, 0), LeftFoot = new(34, 0, 0),
    };

    /// <summary>After a hit the character moves back and forth between this pose and <see cref="FlailBack"/>.</summary>
    public static readonly Vector3[] Flail = Flung.Limbs;

    public static readonly Vector3[] FlailBack =
            (
                Flung with
                {
                    LeftArm = new(-20, 0, -84),
                    RightArm = new(-30, 0, -122),
                    LeftLeg = new(-8, 0, -24),
                    RightTibia = new(60, 0, 0),
                }
            ).Limbs;

    /// <summary>Poses of a driver who has left his vehicle and flies with jets. He floats like a swimmer.</summary>
    public static readonly AirPoses Swimmer = new(
        Rocket,
        Rocket with
        {
            LeftArm = new(10, 0, -60),
            LeftLeg = new(-40, 0, -10),
            RightTibia = new(34, 0, 0),
        }
    )
    {
        loose =
        [
            Sinking.Limbs,
            (
                Sinking with
                {
                    LeftArm = new(18, 0, -78),
                    RightArm = new(18, 0, -78),
                    LeftLeg = new(-22, 0, -14),
                    LeftTibia = new(52, 0, 0),
                    RightLeg = new(8, 0, -14),
                    RightTibia = default,
                }
            ).Limbs,
        ],
        reaching = (
            Rocket with
            {
                LeftArm = new(-140, 0, -30),
                RightArm = new(-140, 0, -30),
                RightLeg = new(-30, 0, -10),
                RightTibia = new(80, 0, 0),
            }
        ).Limbs,
        period = 1.3f,
        pace = 9,
        turn = 0,
        untilTouched = true,
    };

    /// <summary>Poses of a character without a vehicle who glides through the air and catches one thing after another.</summary>
    public static readonly AirPoses Glider = new(
        Soaring,
        Soaring with
        {
            LeftArm = new(-14, 0, -112),
            RightArm = new(-14, 0, -76),
            LeftTibia = new(40, 0, 0),
            RightTibia = new(6, 0, 0),
        }
    )
    {
        loose = [Diving.Limbs, (Diving with { LeftArm = new(10, 0, -84), LeftLeg = new(-40, 0, -12), RightTibia = new(34, 0, 0) }).Limbs],
        reaching = Soaring.Limbs,
        period = 0.6f,
        pace = 9,
        turn = 0,
        untilTouched = true,
    };

    /// <summary>The character has turned round and flails with his arms.</summary>
    private static readonly BodyPose Swaying = new()
    {
        Hips = new(-10, 180, 10),
        Chest = new(10, 0, 8),
        Head = new(-12, 0, -8),
        LeftArm = new(-30, 0, -150),
        LeftForeArm = new(-20, 0, 0),
        LeftLeg = new(-40, 0, -26),
        LeftTibia = new(60, 0, 0),
        LeftFoot = new(-12, 0, 0),
        RightArm = new(-50, 0, -60),
        RightForeArm = new(-30, 0, 0),
        RightLeg = new(-62, 0, -30),
        RightTibia = new(40, 0, 0),
        RightFoot = new(-12, 0, 0),
    };

    /// <summary>Pose on a surfboard: knees bent, one foot in front of the other, arms out for balance, his face to the camera.</summary>
    public static readonly AirPoses Surfing = new(
        new()
        {
            Hips = new(0, 118, 0),
            Chest = new(16, 14, 0),
            Head = new(-8, 34, 0),
            LeftArm = new(-16, 0, -88),
            LeftForeArm = new(-12, 0, 0),
            LeftLeg = new(-46, 0, -30),
            LeftTibia = new(62, 0, 0),
            LeftFoot = new(-16, 0, 0),
            RightArm = new(-16, 0, -88),
            RightForeArm = new(-12, 0, 0),
            RightLeg = new(-46, 0, -30),
            RightTibia = new(62, 0, 0),
            RightFoot = new(-16, 0, 0),
        },
        new()
        {
            Hips = new(0, 118, 0),
            Chest = new(16, 14, 7),
            Head = new(-8, 34, 0),
            LeftArm = new(-16, 0, -112),
            LeftForeArm = new(-26, 0, 0),
            LeftLeg = new(-46, 0, -30),
            LeftTibia = new(62, 0, 0),
            LeftFoot = new(-16, 0, 0),
            RightArm = new(-16, 0, -70),
            RightForeArm = new(-4, 0, 0),
            RightLeg = new(-46, 0, -30),
            RightTibia = new(62, 0, 0),
            RightFoot = new(-16, 0, 0),
        }
    )
    {
        // Without steering, the character struggles for his balance.
        loose =
        [
            Swaying.Limbs,
            // Only the lean of the hips is mirrored. If their turn were mirrored too, they would spin around between the two poses.
            (Swaying.Mirrored() with { Hips = Swaying.Hips with { Z = -Swaying.Hips.Z } }).Limbs,
        ],
        pace = 12,
        height = 1,
    };

    /// <summary>The character sits on the ground, legs ahead, arms up.</summary>
    private static readonly BodyPose Seated = new()
    {
        Hips = new(-16, 0, 6),
        Chest = new(4, 0, 6),
        Head = new(8, 0, 4),
        LeftArm = new(-30, 0, -140),
        LeftForeArm = new(-20, 0, 0),
        LeftLeg = new(-78, 0, -34),
        LeftTibia = new(12, 0, 0),
        LeftFoot = new(-12, 0, 0),
        RightArm = new(-30, 0, -112),
        RightForeArm = new(-30, 0, 0),
        RightLeg = new(-84, 0, -28),
        RightTibia = new(34, 0, 0),
        RightFoot = new(-12, 0, 0),
    };

    /// <summary>Poses of a character who is thrown at a target. The camera sees his face.</summary>
    public static readonly AirPoses Hurled = new(
        Heroic,
        Heroic with
        {
            Chest = new(-2, 2, 2),
            LeftArm = new(28, 0, -66),
            LeftForeArm = new(-20, 0, 0),
            RightLeg = new(-78, 0, -16),
            RightTibia = new(92, 0, 0),
            LeftLeg = new(6, 0, -14),
            LeftTibia = new(28, 0, 0),
        }
    )
    {
        period = 1.1f,
        sliding = [Seated.Limbs, Seated.Mirrored().Limbs],
    };

    /// <summary>While the player's finger is on the screen, the character moves back and forth between these two poses.</summary>
    public Vector3[][] held = [];

    /// <summary>While no finger is on the screen, the character moves back and forth between these two poses.</summary>
    public Vector3[][] loose = [];

    /// <summary>The pose shortly before the character catches something. Null if there is nothing to catch.</summary>
    public Vector3[]? reaching;

    /// <summary>Time from the first pose to the second and back, in seconds.</summary>
    public float period = 0.7f;

    /// <summary>How fast the character's limbs follow a change of pose, per second. By default they follow at once.</summary>
    public float pace = 1000;

    /// <summary>
    /// A character leans to the side to which he is steered. This is how far he also turns to that side, in degrees for each degree of
    /// lean.
    /// </summary>
    public float turn = 1;

    /// <summary>Lowest position of the character's hips, as a height in the scene, in metres.</summary>
    public float height = float.NegativeInfinity;

    /// <summary>
    /// Poses for sliding on the ground. With them, a character who was turned around by a hit stays turned and sways from side to side.
    /// Without them, he soon looks ahead again.
    /// </summary>
    public Vector3[][]? sliding;

    /// <summary>
    /// Whether the character keeps these poses until he touches something. Otherwise he keeps them as long as he is fast.
    /// </summary>
    public bool untilTouched;

    // This empty constructor is needed to copy scene objects that hold poses.
    private AirPoses()
    {
    }

    private AirPoses(BodyPose one) : this(one, one.Mirrored())
    {
    }

    private AirPoses(BodyPose one, BodyPose other) => held = loose = [one.Limbs, other.Limbs];
}
