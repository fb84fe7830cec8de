namespace GameContent;

/// <summary>
/// Above the bus and to the right of it: low on the left it hides neither the pumpkins that come next nor the greatest one.
/// </summary>
internal sealed class OverFields : AboveFlight
{
    // Metres above the fields, and behind the bus.
    private const float High = 11.5f;
    private const float Behind = 12f;
    private const float Aside = 2.6f;

    /// <summary>Of the height of a hop, what the eye rises with it: the bus is not to hide the next pumpkins.</summary>
    private const float Rising = 0.55f;

    /// <summary>Of the bus, above the ground.</summary>
    private const float MostHop = 13;

    /// <summary>Who has come down beside a pumpkin is seen above the distance.</summary>
    private const float LeastHop = 5;

    /// <summary>By which it looks down, for each metre ahead.</summary>
    private const float Down = 0.39f;

    /// <summary>The same, to the left.</summary>
    private const float Left = 0.085f;

    /// <summary>The whole face is seen above the bus.</summary>
    private static readonly Shot AtMouth = new(new(2.6f, 2.9f, -8.4f), new(0.4f, 2.9f, 6), 90);

    // Metres before it.
    private const float From = 55;
    private const float To = 18;

    protected override bool StaysToHit => true;

    protected override bool LeavesSpinOut => true;

    protected override Shot Seen
    {
        get
        {
            var hop = Math.Clamp(RearWheelDrive.WorldPos.Y, LeastHop, MostHop);
            var eye = new Vector3(Aside, High - (1 - Rising) * hop, -Behind);
            var above = new Shot(eye, eye + new Vector3(-Left, -Down, 1), 66);
            return SceneTarget.Ins.OrNone() is { } target
                ? above.Toward(AtMouth, Maths.InverseLerp(From, To, target.EndPos.Z - RearWheelDrive.WorldPos.Z))
                : above;
        }
    }
}
