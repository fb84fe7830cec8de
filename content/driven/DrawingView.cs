namespace GameContent;

/// <summary>Camera while the player draws a ramp. It shows the drawn ramp above the vehicle, and the whole course.</summary>
internal sealed class DrawingView : EditionView
{
    protected override Shot Seen { get; } = new(new(4.7f, 4.6f, -8.4f), new(3.1f, 1.1f, -0.6f), 80);

    protected override bool IsNow => !GameManager.inGameplay && LineCreator.Instance is { tabletAnim: [{ show: true }, ..] };
}
