namespace GameContent;

/// <summary>Behind and above the bus: it is seen on which pumpkin it will come down, and what waits on the horizon.</summary>
internal sealed class OverFields : AboveFlight
{
    // Metres above the fields, and behind the bus.
    private const float High = 10.8f;
    private const float Behind = 12.4f;

    /// <summary>Of the height of a hop, what the eye rises with it: the bus is not to hide the next pumpkins.</summary>
    private const float Rising = 0.55f;

    /// <summary>Of the bus, above the ground.</summary>
    private const float MostHop = 13;

    /// <summary>By which it looks down, for each metre ahead.</summary>
    private const float Down = 0.34f;

    /// <summary>The whole face is seen above the bus.</summary>
    private static readonly Shot AtMouth = new(new(0.6f, 2.8f, -8), new(0, 2.9f, 6), 92);

    // Metres before it.
    private const float From = 55;
    private const float To = 18;

    protected override bool StaysToHit => true;

    protected override Shot Seen
    {
        get
        {
            var hop = Math.Clamp(RearWheelDrive.WorldPos.Y, 0, MostHop);
            var eye = new Vector3(0, High - (1 - Rising) * hop, -Behind);
            var above = new Shot(eye, eye + new Vector3(0, -Down, 1), 66);
            return SceneTarget.Ins.OrNone() is { } target ? above.Toward(AtMouth, Maths.InverseLerp(From, To, target.EndPos.Z - RearWheelDrive.WorldPos.Z)) : above;
        }
    }
}
