namespace GameContent;

/// <summary>Who glides is seen from his flank and a little from above: the shirts and the target are beside him, not behind.</summary>
internal sealed class OverMeadow : FromSide
{
    protected override Shot Aloft { get; } = new(new(0.85f, 1.4f, -3.4f), new(-0.6f, -1.6f, 9.5f), 68, -5);
}
