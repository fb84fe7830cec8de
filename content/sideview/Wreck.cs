namespace GameContent;

/// <summary>Marks a parked car with an arrow. When the car is hit, a blast throws it up, and it burns.</summary>
internal sealed class Wreck : Component
{
    /// <summary>Offset from the foot of the car to the arrow above it, in metres.</summary>
    private static readonly Vector3 ArrowOffset = new(-1.2f, 4.4f, -1.7f);

    private const float ArrowSwing = 0.3f;
    private const float ArrowPace = 5;

    public SceneObject arrow = null!;

    /// <summary>Flames and flying pieces, which begin when the car is hit.</summary>
    public SceneObject blaze = null!;

    public Collider2DTriggerEvent blast = null!;

    protected override void OnCreated() => Get<SceneCar2D>()!.OnCarDestroy += Burst;

    protected override void LateStep() =>
        arrow.Transform.SetPose(
            Transform.Position + ArrowOffset + new Vector3(0, ArrowSwing * MathF.Sin(ArrowPace * (float)Time.Now), 0),
            Quaternion.Identity
        );

    private void Burst()
    {
        arrow.SetActive(false);
        Enabled = false;
        blaze.SetActive(true);
        blast.TryStartAddVelocity();
        // Attach the visible wheels to the hull, so that the car flies up whole. The physics bodies of the wheels roll off unseen.
        foreach (var joint in All<WheelJoint2D>())
            while (joint.ConnectedBody is { Transform: { ChildCount: > 1 } wheel })
                wheel.Child(1).SetParent(Transform);
        SfxManager.Instance?.PlaySound(ClipType.hitmetal);
        SfxManager.Instance?.PlaySound(ClipType.glassBreak1);
        if (Search.All<SceneCar2D>().All(static car => car.IsDestroyed))
            Search.First<VictoryShow>()?.Begin(Transform.Position);
    }
}
