namespace GameContent;

/// <summary>From the same height all the time: with each hop the bus comes up to the eye.</summary>
internal sealed class OverFields : AboveFlight
{
    // Metres above the fields, and behind the bus.
    private const float High = 17.5f;
    private const float Behind = 15.5f;

    /// <summary>Of the bus, above the ground: from higher up it would hide too much.</summary>
    private const float MostHop = 13;

    protected override Shot Seen
    {
        get
        {
            var hop = Math.Clamp(RearWheelDrive.WorldPos.Y, 0, MostHop);
            return new(new(0, High - hop, -Behind), new(0, -hop, 18), 64);
        }
    }
}
