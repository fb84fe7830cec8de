namespace GameContent;

/// <summary>Who draws a ramp sees it from the side, with the whole way that it leads to.</summary>
internal sealed class DrawingView : OwnView
{
    protected override Shot Seen { get; } = new(new(62, 22, -14), new(0, -46, 112), 74);

    protected override bool IsNow => !GameManager.inGameplay && LineCreator.Instance is { tabletAnim: [{ show: true }, ..] };
}
