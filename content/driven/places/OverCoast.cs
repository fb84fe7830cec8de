namespace GameContent;

/// <summary>From the right, toward the sea: the car is low on the left, and the arrows lead to the target beside it.</summary>
internal sealed class OverCoast : AboveFlight
{
    protected override Shot Seen { get; } = new(new(2.5f, 3.7f, -9.2f), new(0.4f, 0.7f, 5), 61);
}
