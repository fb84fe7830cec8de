namespace GameContent;

/// <summary>Who glides is seen from his flank and a little from above: the shirts and the target are beside him, not behind.</summary>
internal sealed class OverMeadow : FromSide
{
    protected override Shot Aloft { get; } = new(new(0.8f, 1.65f, -2.95f), new(-1.2f, -1.75f, 9.5f), 68, -5);
}
