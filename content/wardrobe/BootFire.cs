namespace GameContent;

/// <summary>Flames below the boots of a driver in the air: one sees at once that he flies, and where from.</summary>
internal sealed class BootFire : Component
{
    /// <summary>From a foot's joint to its sole.</summary>
    private static readonly Vector3 Sole = new(0, -0.14f, 0.02f);

    /// <summary>Metres before the eye without any.</summary>
    private const float NearCamera = 1.3f;

    public ParticleSystem[] flames = [];

    private Jets? _jets;

    /// <param name="ragdoll">Of the one who flies.</param>
    public static void AddTo(SceneBuilder s, SceneObject ragdoll)
    {
        var figure = ragdoll.Below<FlyingFigure>(inactive: true)!;
        var fire = figure.Object.Add<BootFire>();
        fire.flames = [.. DriverBody.Feet.SelectMany(foot => AddFlame(figure.shownBones[foot]))];

        ParticleSystem[] AddFlame(Transform foot) =>
            PipeLooks.AddJet(
                s.Object("Fire" + XRay.NoLimb, foot.Object, Sole, new Vector3(90, 0, 0)),
                new(0.19f, 0.38f),
                new(6, 11),
                new(0.12f, 0.32f),
                NearCamera
            );
    }

    protected override void OnFirstFrame() => _jets = RagdollController.Ins?.Get<Jets>();

    protected override void FrameStep()
    {
        var burns = RagdollController.Ins is { isAloft: true } && !GameManager.win && _jets.OrNone() is not { Lifts: false };
        foreach (var flame in flames)
            flame.Emission = burns;
    }
}
