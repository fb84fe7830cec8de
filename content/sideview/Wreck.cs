namespace GameContent;

/// <summary>An arrow tells that a parked car is still to be hit. Then a blast throws it up, and it burns.</summary>
internal sealed class Wreck : Component
{
    private static readonly Vector2 Hop = new(4, 11);

    /// <summary>Degrees a second, over its nose.</summary>
    private const float Roll = -150;

    /// <summary>Metres from the car's foot, before what was built around it.</summary>
    private static readonly Vector3 Above = new(-1.2f, 4.4f, -1.7f);

    private const float Swing = 0.3f;
    private const float Pace = 5;

    public SceneObject arrow = null!;

    /// <summary>Flames and pieces, which begin with the blast.</summary>
    public SceneObject blaze = null!;

    protected override void OnCreated() => Get<SceneCar2D>()!.OnCarDestroy += Burst;

    protected override void LateStep() =>
        arrow.Transform.SetPose(
            Transform.Position + Above + new Vector3(0, Swing * MathF.Sin(Pace * (float)Time.Now), 0),
            Quaternion.Identity
        );

    private void Burst()
    {
        arrow.SetActive(false);
        Enabled = false;
        blaze.SetActive(true);
        // What rolls off is not seen: the car flies up whole.
        foreach (var joint in All<WheelJoint2D>())
            while (joint.ConnectedBody is { Transform: { ChildCount: > 1 } wheel })
                wheel.Child(1).SetParent(Transform);
        var body = Get<Body2D>()!;
        body.Velocity += Hop;
        body.AngularVelocity = Roll;
        SfxManager.Instance?.PlaySound(ClipType.hitmetal);
        SfxManager.Instance?.PlaySound(ClipType.glassBreak1);
        if (Search.All<SceneCar2D>().All(static car => car.IsDestroyed))
            Search.First<Jubilee>()?.Begin(Transform.Position);
    }
}
