namespace GameContent;

/// <summary>
/// Who glides is seen from near and from above: the next shirts and the target are over him in the picture, and no roof hides
/// them.
/// </summary>
internal sealed class OverMeadow : FromSide
{
    protected override Shot Aloft { get; } = new(new(0.85f, 1.15f, -3.15f), new(-1, -1.1f, 9.5f), 68, -5);
}
