namespace GameContent;

/// <summary>The menu sees a bike and its rider from near behind them, whole and above the finger.</summary>
internal sealed class BesideBike : OwnView
{
    protected override Shot Seen { get; } = new(new(-1.45f, 1.8f, -4.2f), new(0.2f, -0.85f, 3.5f), 64, 2);

    protected override bool IsNow => !GameManager.inGameplay && !GameManager.wasInGameplay;

    protected override bool IsCut => true;
}
