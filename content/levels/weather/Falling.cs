namespace GameContent;

/// <summary>A cloud that follows the vehicle and lets rain, snow or blossoms fall around it.</summary>
internal sealed class Falling : Component
{
    /// <summary>Height of the cloud above the vehicle, in metres.</summary>
    private const float HeightAboveVehicle = 9;

    /// <summary>
    /// Rain, snow or blossoms fall around a point that is this far ahead of the vehicle while it stands still, in metres.
    /// </summary>
    private const float DistanceAhead = 14;

    /// <summary>
    /// If the vehicle moves, rain, snow or blossoms fall farther ahead of it, by the distance that it covers in this many seconds.
    /// </summary>
    private const float SecondsAhead = 0.5f;

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is { } vehicle)
            Transform.Position =
                vehicle.Rigid.Position
                + new Vector3(0, HeightAboveVehicle, DistanceAhead)
                + vehicle.Rigid.Velocity * SecondsAhead;
    }

    /// <param name="fill">Adds the particles to the cloud. They fall along its z axis.</param>
    public static void Build(SceneBuilder s, SceneObject sky, Action<SceneObject> fill)
    {
        var cloud = s.Object("Cloud", sky);
        cloud.Add<Falling>();
        cloud.Transform.Rotation = Maths.FromEuler(90, 0, 0);
        fill(cloud);
    }
}
