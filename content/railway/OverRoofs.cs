namespace GameContent;

/// <summary>It is seen where the roof ends, and how far off the next train is.</summary>
internal sealed class OverRoofs : AboveFlight
{
    protected override Shot Seen { get; } = new(new(4.2f, 10.6f, -14.2f), new(-0.4f, -4.4f, 9), 62);
}
