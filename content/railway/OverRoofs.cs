namespace GameContent;

/// <summary>It is seen where the roof ends, and how far off the next train is.</summary>
internal sealed class OverRoofs : AboveFlight
{
    protected override Shot Seen { get; } = new(new(4.6f, 7.4f, -12.4f), new(-0.2f, -0.6f, 12), 62);
}
