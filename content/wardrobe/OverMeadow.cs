namespace GameContent;

/// <summary>Who glides is seen from near, before the sky: the shirts and the target are beside him, not behind.</summary>
internal sealed class OverMeadow : FromSide
{
    protected override Shot Aloft { get; } = new(new(0.85f, 0.45f, -3.1f), new(-1, 0.65f, 9.5f), 68, -5);
}
