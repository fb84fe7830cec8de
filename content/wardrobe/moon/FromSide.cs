namespace GameContent;

/// <summary>Who flies up and down is seen from the side, so that one sees how high he is and what comes next.</summary>
internal sealed class FromSide : OwnView
{
    protected override Shot Seen { get; } = new(new(5.4f, 1.2f, -5.4f), new(0, 0.7f, 1.2f), 66);

    protected override bool IsNow => RunView.DriverFlies;

    protected override bool IsCut => true;
}
