namespace GameContent;

/// <summary>The thrown driver on the roof of his vehicle. He cheers after a win and shakes his fist after a miss.</summary>
internal sealed class ThrownDriver : Component
{
    private const float Size = 1.08f;

    /// <summary>Frequency of the driver's arm movements, in radians per second.</summary>
    private const float ArmFrequency = 17;

    private static readonly (Vector3[] From, Vector3[] To) Cheering = (DriverPose.ArmsUp(150, 25), DriverPose.ArmsUp(175, 60));
    private static readonly (Vector3[] From, Vector3[] To) Angry = (DriverPose.Fist(-85), DriverPose.Fist(-35));

    public SkinnedMeshRenderer skin = null!;
    public Transform[] bones = [];

    public static RoofLanding Build(SceneBuilder s, SceneObject parent)
    {
        var landing = RoofLanding.Build(s, parent, ClipType.ragdollHitUgh, 0.4f, isLively: true);
        var body = s.Object("Driver", landing.Object, default, default, new Vector3(Size));
        var driver = body.Add<ThrownDriver>();
        driver.bones = DriverBody.Build(s, body, Suit.Racer);
        driver.skin = body.Below<SkinnedMeshRenderer>(inactive: true)!;
        return landing;
    }

    /// <summary>Takes over the thrown character's clothes and hides that character, so that the driver isn't seen twice.</summary>
    public void Replace(SceneObject thrown)
    {
        if (thrown.Below<SkinnedMeshRenderer>(inactive: true) is { } seen)
            skin.Mesh = seen.Mesh;
        foreach (var look in thrown.AllBelow<Renderer>(inactive: true))
            look.Enabled = false;
    }

    protected override void FrameStep()
    {
        var (from, to) = GameManager.win ? Cheering : Angry;
        var part = (MathF.Sin((float)(Time.Now % 60) * ArmFrequency) + 1) / 2;
        for (var i = 0; i < bones.Length; i++)
            bones[i].LocalEuler = Vector3.Lerp(from[i], to[i], part);
    }
}
