namespace GameContent;

/// <summary>Who draws a ramp sees it over the vehicle that will take it, with the whole way that it leads to.</summary>
internal sealed class DrawingView : OwnView
{
    protected override Shot Seen { get; } = new(new(4.7f, 4.6f, -8.4f), new(3.1f, 1.1f, -0.6f), 80);

    protected override bool IsNow => !GameManager.inGameplay && LineCreator.Instance is { tabletAnim: [{ show: true }, ..] };
}
