namespace GameContent;

/// <summary>Who flies up and down is seen from the side, so that one sees how high he is and what comes next.</summary>
internal sealed class FromSide : OwnView
{
    protected override Shot Seen { get; } = new(new(4.4f, 1.4f, -7.2f), new(0.2f, 0.8f, 4.5f), 66);

    protected override bool IsNow => RunView.DriverFlies;

    protected override bool IsCut => true;
}
