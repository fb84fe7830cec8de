namespace GameContent;

/// <summary>Behind and above the bus: it is seen on which pumpkin it will come down, and what waits on the horizon.</summary>
internal sealed class OverFields : AboveFlight
{
    // Metres above the fields, and behind the bus.
    private const float High = 12;
    private const float Behind = 14;

    /// <summary>Of the height of a hop, what the eye rises with it: the bus is not to hide the next pumpkins.</summary>
    private const float Rising = 0.55f;

    /// <summary>Of the bus, above the ground.</summary>
    private const float MostHop = 13;

    /// <summary>By which it looks down, for each metre ahead.</summary>
    private const float Down = 0.34f;

    protected override Shot Seen
    {
        get
        {
            var hop = Math.Clamp(RearWheelDrive.WorldPos.Y, 0, MostHop);
            var eye = new Vector3(0, High - (1 - Rising) * hop, -Behind);
            return new(eye, eye + new Vector3(0, -Down, 1), 66);
        }
    }
}
