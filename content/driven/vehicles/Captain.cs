namespace GameContent;

/// <summary>The submarine's captain. He stands in the hatch and waves until the run begins, then climbs down.</summary>
internal sealed class Captain : Component
{
    /// <summary>How fast the captain climbs down, in metres per second.</summary>
    private const float ClimbSpeed = 5;

    /// <summary>Depth at which the captain is out of sight, in metres.</summary>
    private const float HiddenDepth = 1.5f;

    private static readonly BodyPose WaveLeft = new()
    {
        Hips = new(0, 150, 0),
        Head = new(0, 6, -4),
        LeftArm = new(24, 0, -34),
        LeftForeArm = new(-84, 0, -40),
        RightArm = new(-10, 0, -150),
        RightForeArm = new(0, 0, -26),
    };
    private static readonly BodyPose WaveRight = WaveLeft with { Head = new(0, 6, 5), RightForeArm = new(0, 0, 26) };

    /// <summary>How far the captain has climbed down, in metres.</summary>
    private float _down;

    /// <param name="at">Position of the captain's feet.</param>
    /// <param name="tall">The captain's size, as a multiple of a usual person's.</param>
    public static void Put(SceneBuilder s, SceneObject boat, Vector3 at, float tall, Suit suit)
    {
        var one = s.Object("Captain", boat, at, default, new Vector3(tall));
        one.Layer = RearWheelDrive.CarLayerValue;
        DriverPose.Take(DriverBody.Build(s, one, suit), WaveLeft.Limbs);
        one.Add<ClipPlayer>().AddClip(PoseClips.Make("captain waves", ClipWrap.Loop, (0, WaveLeft), (0.35f, WaveRight), (0.7f, WaveLeft)));
        one.Add<Captain>();
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
            return;
        var step = ClimbSpeed * Time.Delta;
        Transform.LocalPosition -= new Vector3(0, step, 0);
        _down += step;
        if (_down > HiddenDepth)
            Object.SetActive(false);
    }
}
