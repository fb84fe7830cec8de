namespace GameContent;

/// <summary>It is seen where the roof ends, and how far off the next train is.</summary>
internal sealed class OverRoofs : AboveFlight
{
    protected override Shot Seen { get; } = new(new(4.4f, 8.6f, -17), new(-0.4f, -0.5f, 12), 52);
}
