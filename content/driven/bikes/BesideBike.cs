namespace GameContent;

/// <summary>The menu sees a bike and its rider from near behind them, whole and above the finger.</summary>
internal sealed class BesideBike : OwnView
{
    protected override Shot Seen { get; } = new(new(-1.15f, 1.5f, -3.7f), new(0.45f, -0.7f, 3.5f), 70, 4);

    protected override bool IsNow => !GameManager.inGameplay && !GameManager.wasInGameplay;

    protected override bool IsCut => true;
}
