namespace GameContent;

/// <summary>Lies where red crosses hang: whoever drives into what has fallen there loses speed, and is told how much.</summary>
internal sealed class WrongLane : Component
{
    /// <summary>Metres a second: who has bought an engine feels it less.</summary>
    private const float Lost = 1.7f;

    // Metres: from the middle of the road to where the free lane begins, and to its other side.
    private const float Inner = 0.9f, Outer = 8;

    private static readonly Vector3 Size = new(Inner + Outer, 2, 1.5f);

    /// <param name="free">-1 or 1: the left or the right lane.</param>
    public static void Put(SceneBuilder s, SceneObject parent, int free)
    {
        var lane = s.Object("WrongLane", parent, new Vector3(free * (Inner - Outer) / 2, Size.Y / 2, 0));
        lane.AddZone(default, Size);
        lane.Add<WrongLane>();
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        Enabled = false;
        Setback.Strike(vehicle.Rigid, 1 - Lost / Math.Max(vehicle.Rigid.Velocity.Z, Lost));
    }
}
