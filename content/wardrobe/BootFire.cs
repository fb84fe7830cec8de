namespace GameContent;

/// <summary>Draws flames under the boots of a flying driver. They show that he flies without a vehicle.</summary>
internal sealed class BootFire : Component
{
    /// <summary>Offset from the foot's joint to the sole, in metres.</summary>
    private static readonly Vector3 SoleOffset = new(0, -0.14f, 0.02f);

    /// <summary>The flames under the boots are hidden when the camera is nearer than this, in metres.</summary>
    private const float HiddenNearCamera = 1.3f;

    public ParticleSystem[] flames = [];

    private Jets? _jets;

    /// <param name="ragdoll">The ragdoll of the driver who flies.</param>
    public static void AddTo(SceneBuilder s, SceneObject ragdoll)
    {
        var figure = ragdoll.Below<FlyingFigure>(inactive: true)!;
        var fire = figure.Object.Add<BootFire>();
        fire.flames = [.. DriverBody.Feet.SelectMany(foot => AddFlame(figure.shownBones[foot]))];

        ParticleSystem[] AddFlame(Transform foot) =>
            PipeLooks.AddJet(
                s.Object("Fire" + XRay.NoLimb, foot.Object, SoleOffset, new Vector3(90, 0, 0)),
                new(0.19f, 0.38f),
                new(6, 11),
                new(0.12f, 0.32f),
                HiddenNearCamera
            );
    }

    protected override void OnFirstFrame() => _jets = RagdollController.Ins?.Get<Jets>();

    protected override void FrameStep()
    {
        var isBurning = RagdollController.Ins is { isAloft: true } && !GameManager.win && _jets.OrNone() is not { Lifts: false };
        foreach (var flame in flames)
            flame.Emission = isBurning;
    }
}
