namespace GameContent;

/// <summary>Stands in a hatch and waves to whoever watches him, until the run begins: he goes down, and it is shut.</summary>
internal sealed class Captain : Component
{
    /// <summary>Metres a second.</summary>
    private const float Speed = 5;

    /// <summary>Metres down to where nothing of him is seen any more.</summary>
    private const float Depth = 1.5f;

    private static readonly BodyPose Up = new()
    {
        Hips = new(0, 150, 0),
        Head = new(0, 6, -4),
        LeftArm = new(24, 0, -34),
        LeftForeArm = new(-84, 0, -40),
        RightArm = new(-10, 0, -150),
        RightForeArm = new(0, 0, -26),
    };
    private static readonly BodyPose Aside = Up with { Head = new(0, 6, 5), RightForeArm = new(0, 0, 26) };

    private float _down;

    /// <param name="at">Of his feet.</param>
    /// <param name="tall">Times his usual size.</param>
    public static void Put(SceneBuilder s, SceneObject boat, Vector3 at, float tall, Suit suit)
    {
        var one = s.Object("Captain", boat, at, default, new Vector3(tall));
        one.Layer = RearWheelDrive.CarLayerValue;
        DriverPose.Take(DriverBody.Build(s, one, suit), Up.Limbs);
        one.Add<ClipPlayer>().AddClip(PoseClips.Make("captain waves", ClipWrap.Loop, (0, Up), (0.35f, Aside), (0.7f, Up)));
        one.Add<Captain>();
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
            return;
        var step = Speed * Time.Delta;
        Transform.LocalPosition -= new Vector3(0, step, 0);
        _down += step;
        if (_down > Depth)
            Object.SetActive(false);
    }
}
