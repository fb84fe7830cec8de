namespace GameContent;

/// <summary>
/// Camera above the bus and to the right of it. The bus stays low on the left, so that it hides neither the next pumpkins nor the target.
/// </summary>
internal sealed class SchoolBusView : AboveFlight
{
    /// <summary>Height of the camera above the fields, in metres.</summary>
    private const float Height = 11.5f;

    /// <summary>Distance of the camera behind the bus, in metres.</summary>
    private const float Behind = 12f;

    /// <summary>Distance of the camera to the right of the bus, in metres.</summary>
    private const float ToRight = 2.6f;

    /// <summary>
    /// How much of a bounce's height the camera follows, as a fraction. If the camera followed the full height, the bus would hide the next
    /// pumpkins.
    /// </summary>
    private const float BounceFollowed = 0.55f;

    /// <summary>Above this height of the bus, in metres, the camera rises as fast as the bus.</summary>
    private const float HighestBounce = 13;

    /// <summary>
    /// Below this height of the bus, in metres, the camera sinks as fast as the bus. Otherwise, the distance display would cover the bus.
    /// </summary>
    private const float LowestBounce = 5;

    /// <summary>Slope of the camera's line of sight: metres down for each metre ahead.</summary>
    private const float LookDown = 0.39f;

    /// <summary>Direction of the camera's line of sight: metres to the left for each metre ahead.</summary>
    private const float LookLeft = 0.085f;

    /// <summary>The view close to the target. It shows the whole front of the target above the bus.</summary>
    private static readonly Shot AtTarget = new(new(2.6f, 2.9f, -8.4f), new(0.4f, 2.9f, 6), 90);

    /// <summary>Distance to the target at which the camera begins to move to its view of the target, in metres.</summary>
    private const float AtTargetFrom = 55;

    /// <summary>Distance to the target at which the camera has reached its view of the target, in metres.</summary>
    private const float AtTargetTo = 18;

    protected override bool StaysUntilHit => true;

    protected override bool LeavesLanding => true;

    protected override Shot Seen
    {
        get
        {
            var hop = Math.Clamp(RearWheelDrive.WorldPos.Y, LowestBounce, HighestBounce);
            var camera = new Vector3(ToRight, Height - (1 - BounceFollowed) * hop, -Behind);
            var above = new Shot(camera, camera + new Vector3(-LookLeft, -LookDown, 1), 66);
            return SceneTarget.Ins.OrNone() is { } target
                ? above.Toward(AtTarget, Maths.InverseLerp(AtTargetFrom, AtTargetTo, target.EndPos.Z - RearWheelDrive.WorldPos.Z))
                : above;
        }
    }
}
