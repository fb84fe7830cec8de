namespace GameContent;

/// <summary>It is seen where the roof ends, and how far off the next train is.</summary>
internal sealed class OverRoofs : AboveFlight
{
    protected override Shot Seen { get; } = new(new(4.2f, 9.4f, -12.5f), new(-0.4f, 0.8f, 9), 60);
}
