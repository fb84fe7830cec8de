namespace GameContent;

/// <summary>Something falls from the sky, wherever the vehicle is and flies to.</summary>
internal sealed class Falling : Component
{
    /// <summary>Metres above the vehicle.</summary>
    private const float Height = 9;

    // Metres before a standing vehicle, and seconds of flight before a fast one.
    private const float Before = 14;
    private const float Ahead = 0.5f;

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is { } vehicle)
            Transform.Position = vehicle.Rigid.Position + new Vector3(0, Height, Before) + vehicle.Rigid.Velocity * Ahead;
    }

    /// <param name="fill">What a cloud lets fall along its z.</param>
    public static void Build(SceneBuilder s, SceneObject sky, Action<SceneObject> fill)
    {
        var cloud = s.Object("Cloud", sky);
        cloud.Add<Falling>();
        cloud.Transform.Rotation = Maths.FromEuler(90, 0, 0);
        fill(cloud);
    }
}
