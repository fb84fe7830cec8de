namespace GameContent;

/// <summary>The blocked lanes of a road, marked by a red cross above them. Vehicles in these lanes lose speed.</summary>
internal sealed class BlockedLanes : Component
{
    /// <summary>
    /// Speed that a vehicle loses in the blocked lanes, in metres per second. Vehicles with a better engine are faster, so they notice it
    /// less.
    /// </summary>
    private const float SpeedLoss = 1.7f;

    /// <summary>Distance from the middle of the road to the free lane, in metres.</summary>
    private const float FreeLaneFrom = 0.9f;

    /// <summary>Distance from the middle of the road to the far edge of the blocked lanes, in metres.</summary>
    private const float BlockedTo = 8;

    private static readonly Vector3 Size = new(FreeLaneFrom + BlockedTo, 2, 1.5f);

    private Setback _setback = null!;

    /// <param name="free">The free lane: -1 for the left, 1 for the right.</param>
    public static void Put(SceneBuilder s, SceneObject parent, int free)
    {
        var lane = s.Object("WrongLane", parent, new Vector3(free * (FreeLaneFrom - BlockedTo) / 2, Size.Y / 2, 0));
        lane.AddZone(default, Size);
        lane.Add<BlockedLanes>()._setback = Setback.Put(lane);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        Enabled = false;
        _setback.Strike(vehicle.Rigid, SpeedLoss / Math.Max(vehicle.Rigid.Velocity.Z, SpeedLoss));
    }
}
